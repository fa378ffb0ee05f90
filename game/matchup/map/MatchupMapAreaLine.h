#pragma once

#include <functional>

#include "engine/graphics/Renderer.h"
#include "game/Game.h"

namespace game {

/// Lets the texture of a route line run along it for ever.
class MatchupMapAreaLineUVScroller : public Component {
public:
    void OnWake() override;
    void OnFrame() override;

    FIELDS(targetMaterialSlot, speedX, speedY)

private:
    int targetMaterialSlot = 0;
    float speedX = 0.5f, speedY = 0;  // textures a second
    Ref<Material> material;
    Vec2 offset{0};
};

/// Draws the line to an area that opens, once: while it is switched on, the start texture runs
/// past; then the finish texture stays.
class MatchupMapAreaOpenLineScroller : public Component {
public:
    void OnFrame() override;

    void Init();
    void SetStartBaselineTex(const Ref<Texture>& texture);
    void SetFinishBaselineTex(const Ref<Texture>& texture) { m_FinishBaselineTex = texture; }
    std::function<void()> ScrollEndCallback;

    FIELDS(_uSpeed, _vSpeed)

private:
    void Show(const Ref<Texture>& texture);

    float _uSpeed = 0.2f, _vSpeed = 0;  // textures a second
    Ref<Texture> m_StartBaselineTex, m_FinishBaselineTex;
};

}  // namespace game
