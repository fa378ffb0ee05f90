/*
 * Moves the textures of route lines by adding speed times elapsed time to their offset each frame.
 * One scroller wraps the offset and runs without end; the other runs up to a limit, shows the
 * finish texture, switches itself off and calls back.
 */
#include "game/matchup/map/MatchupMapAreaLine.h"

namespace game {

COMPONENT(MatchupMapAreaLineUVScroller)
COMPONENT(MatchupMapAreaOpenLineScroller)

void MatchupMapAreaLineUVScroller::OnWake() {
    const auto& own = Get<Renderer>()->OwnMaterials();
    // at() throws if targetMaterialSlot isn't one of the renderer's materials.
    material = own.at(static_cast<size_t>(targetMaterialSlot));
}

void MatchupMapAreaLineUVScroller::OnFrame() {
    // Whole textures make no difference, and a large offset would lose its fractions.
    offset = glm::fract(offset + Vec2(speedX, speedY) * Time::Delta());
    material->mainTextureOffset = offset;
}

void MatchupMapAreaOpenLineScroller::SetStartBaselineTex(const Ref<Texture>& texture) {
    m_StartBaselineTex = texture;
    Show(texture);
}

void MatchupMapAreaOpenLineScroller::Init() {
    Show(m_StartBaselineTex);
}

void MatchupMapAreaOpenLineScroller::Show(const Ref<Texture>& texture) {
    for (const Ref<Material>& each : Get<Renderer>()->OwnMaterials()) {
        each->mainTexture = texture;
        each->mainTextureOffset = Vec2(0);
    }
}

void MatchupMapAreaOpenLineScroller::OnFrame() {
    constexpr Vec2 end{0.5f, 1};  // half of the texture is empty: the line grows out of it
    const Vec2 step = Vec2(_uSpeed, _vSpeed) * Time::Delta();
    for (const Ref<Material>& each : Get<Renderer>()->OwnMaterials()) {
        const Vec2 reached = each->mainTextureOffset + step;
        each->mainTextureOffset = reached;
        // Passing the limit in one direction is enough: at 0.2 textures a second, u needs about
        // 2.5 seconds to pass 0.5.
        if (reached.x <= end.x && reached.y <= end.y) continue;
        Show(m_FinishBaselineTex);
        SetEnabled(false);
        // Emptied before the call, so it runs once and may itself set a new callback.
        if (const auto callback = std::exchange(ScrollEndCallback, nullptr)) callback();
        // Show has already reset every material; going on would push the finish texture out of
        // place.
        return;
    }
}

}  // namespace game
