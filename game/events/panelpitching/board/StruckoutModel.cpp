/*
 * Builds the wall of nine panels in the world, dresses it from the manager's data, flies panels in
 * and blows them up. Each StruckoutPanel has one whole mesh and nine fragments drawn with the same
 * sprites, so breaking only swaps which of them is visible and hands the fragments to physics.
 * SetUp() undoes this. Places come from PanelBoard and pass through OnWall(), for panels,
 * fragments and the ball's target alike.
 */
#include "game/events/panelpitching/board/StruckoutModel.h"

#include <algorithm>

#include "engine/core/SceneFile.h"
#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/events/panelpitching/StruckoutManager.h"
#include "game/events/panelpitching/board/PanelUI.h"

namespace game::Struckout {

COMPONENT(StruckoutPanel)
COMPONENT(StruckoutModel)

namespace {

constexpr float Metres = StruckoutPanel::Size / PanelBoard::Distance;  // to a unit of the board

/// From behind the mound one sees it from the other side: right is left.
Vec3 OnWall(Vec2 place) {
    // A place one PanelBoard::Distance to the right on the board is thus at x = -0.6 on the wall.
    return {-place.x * Metres, place.y * Metres, 0};
}

}  // namespace

// A panel

void StruckoutPanel::Build(const Ref<Material>& material) {
    m_whole = &Owner().Add<MeshRenderer>();
    m_whole->SetSharedMaterial(material);
    for (int i = 0; i < 9; ++i) {
        Node& node = Owner().AddChild("Fragment");
        // The fragments lie like the nine panels of the board, at a third of the scale.
        const Vec3 place = OnWall(PanelBoard::PlaceOf(i)) / 3.0f;
        auto& renderer = node.Add<MeshRenderer>();
        renderer.SetSharedMaterial(material);
        m_fragments.push_back({&renderer, &node.Add<RigidBody>(), place});
    }
}

void StruckoutPanel::SetUp(const PanelData& data, const Ref<Atlas>& atlas) {
    Owner().SetActive(data.IsEnabled);
    m_atlas = atlas;
    m_sprites = {PanelSelector::SelectPanelSpriteName(data),
                 PanelSelector::SelectRibbonSpriteName(data)};
    if (PanelSelector::ShouldShowSpecialAttack(data)) m_sprites.emplace_back("mark_special");
    // The list above was made anew without a frame. Were this still true, ShowFrame(false) would
    // remove another sprite.
    m_isFramed = false;
    for (const Fragment& fragment : m_fragments) {
        Node& node = fragment.body->Owner();
        // After an explosion physics moves the fragments; kinematic again, they stay where the
        // next lines put them.
        fragment.body->SetKinematic(true);
        node.SetLocalPosition(fragment.place);
        node.SetLocalRotation(Quat(1, 0, 0, 0));
    }
    ShowWhole(true);
    Draw();
}

void StruckoutPanel::ShowWhole(bool isWhole) {
    m_whole->SetEnabled(isWhole);
    for (const Fragment& fragment : m_fragments) fragment.renderer->SetEnabled(!isWhole);
}

void StruckoutPanel::ShowFrame(bool isShown) {
    // An empty place returns before the exchange and so keeps its flag. For others the flag
    // changes together with the sprite list, which allows at most one frame.
    if (!Owner().Active() || std::exchange(m_isFramed, isShown) == isShown) return;
    if (isShown) {
        m_sprites.emplace_back("frame");
    } else {
        // The frame is last, as nothing else is added after SetUp().
        m_sprites.pop_back();
    }
    Draw();
}

void StruckoutPanel::Draw() {
    Draw(m_whole->OwnMesh(), Vec2(0), 1);
    for (int i = 0; i < static_cast<int>(m_fragments.size()); ++i) {
        // Rows of cells count from the bottom, but fragments from the top: fragment 0 shows cell
        // (0, 2), fragment 5 cell (2, 1).
        Draw(m_fragments[static_cast<size_t>(i)].renderer->OwnMesh(), Vec2(i % 3, 2 - i / 3), 3);
    }
}

/// One of so many cells by cells of all sprites, each a little nearer to the mound than the one
/// before.
void StruckoutPanel::Draw(Mesh& mesh, Vec2 cell, float cells) const {
    constexpr float layer = 0.01f;
    const float half = Size / 2 / cells;
    std::vector<Vec3> vertices;
    std::vector<Vec2> uvs;
    std::vector<int> triangles;
    for (const std::string& name : m_sprites) {
        const Atlas::Sprite* sprite = m_atlas->Find(name);
        // A name that the atlas doesn't have is left out and takes no layer.
        if (!sprite) continue;
        const Vec2 size = Vec2(sprite->width, sprite->height) / cells;
        // For a sprite 96 by 96 in 3 cells, cell (2, 1) covers 64 to 96 across and 32 to 64 up.
        const Rectangle uv = m_atlas->UvOf(*sprite, {cell * size, (cell + Vec2(1)) * size});
        const int first = static_cast<int>(vertices.size());
        // Each sprite drawn has four vertices, so the third one starts at 8 and lies at z = 0.02.
        const float z = layer * static_cast<float>(first / 4);
        // The corners with positive x get the low u, because the wall is seen with right and left
        // exchanged, as in OnWall(). Otherwise the sprites would appear mirrored.
        vertices.insert(vertices.end(),
                        {{half, -half, z}, {half, half, z}, {-half, half, z}, {-half, -half, z}});
        uvs.insert(uvs.end(), {uv.low, {uv.low.x, uv.high.y}, uv.high, {uv.high.x, uv.low.y}});
        for (const int corner : {0, 1, 2, 0, 2, 3}) triangles.push_back(first + corner);
    }
    mesh.Clear();
    mesh.SetVertices(vertices);
    mesh.SetUvs(uvs);
    mesh.SetTriangles(triangles);
    mesh.ComputeNormals();
}

void StruckoutPanel::Explode(Vec3 point) {
    constexpr float force = 260, range = 3, lift = 0.4f;
    ShowWhole(false);
    for (const Fragment& fragment : m_fragments) {
        // Must come before the explosion, as forces don't move a kinematic body.
        fragment.body->SetKinematic(false);
        fragment.body->AddExplosion(force, point, range, lift);
    }
}

// The wall

void StruckoutModel::Initialize() {
    for (int slot = 0; slot < PanelBoard::PANEL_NUM; ++slot) {
        Node& holder = Owner().AddChild("Panel");
        holder.SetLocalPosition(OnWall(PanelBoard::PlaceOf(slot)));
        m_Panels.emplace_back(&holder.Add<StruckoutPanel>())->Build(m_Material);
        // A panel stays hidden until SetUp() gives it data that is enabled.
        holder.SetActive(false);
    }
}

void StruckoutModel::SetUp(int slot, const PanelData& data) {
    const auto& panel = m_Panels[static_cast<size_t>(slot)];
    const auto& sizes = StruckoutManager::I()->Status().KindToPanelSize;
    const float size = sizes[static_cast<size_t>(data.Kind)];
    // Depth keeps scale 1, so the gaps between the sprite layers are the same for all kinds.
    panel->Owner().SetLocalScale({size, size, 1});
    panel->SetUp(data, m_Atlas);
}

void StruckoutModel::Reset() {
    // The panels share this one material, so setting its texture here is enough for all of them.
    m_Material->mainTexture = m_Atlas->SpriteMaterial()->mainTexture;
    const auto panels = StruckoutManager::I()->GetStruckoutPanelDatas();
    for (int slot = 0; slot < PanelBoard::PANEL_NUM; ++slot) {
        SetUp(slot, panels[static_cast<size_t>(slot)]);
    }
}

float StruckoutModel::PlayInitAnimation() {
    Reset();
    return FlyIn({0, 1, 2, 3, 4, 5, 6, 7, 8});
}

float StruckoutModel::PlayChargeAnimation(const std::vector<int>& slots) {
    const auto panels = StruckoutManager::I()->GetAfterChargedStruckoutPanelDatas();
    // Only the charged slots take the new data; the others stay as they are.
    for (const int slot : slots) SetUp(slot, panels[static_cast<size_t>(slot)]);
    return FlyIn(slots);
}

float StruckoutModel::FlyIn(const std::vector<int>& slots) {
    constexpr float time = 0.45f, interval = 0.08f;
    TweenOptions options{.seconds = time, .easing = Easing::ExpoInOut, .local = true};
    for (const int slot : slots) {
        Node& panel = m_Panels[static_cast<size_t>(slot)]->Owner();
        // The flight ends where the panel is now, so it must already be set up. It starts three
        // times as far from the centre, shifted by (0, 3, 6): a panel at x = 0.6 comes from x =
        // 1.8.
        Tween::MoveFrom(panel, panel.LocalPosition() * 3.0f + Vec3(0, 3, 6), options);
        Tween::ScaleFrom(panel, Vec3(0), options);
        options.delay += interval;
    }
    // The delay has gone one interval past the last start. For nine panels it is 0.72, which gives
    // 1.17 seconds, while the last one lands at 1.09.
    return options.delay + time;
}

Vec3 StruckoutModel::MappingPos01ToStruckout(Vec2 course) const {
    return Owner().ToWorld(OnWall(PanelBoard::PlaceOf(course)));
}

void StruckoutModel::ShowFrames(const std::vector<int>& slots) {
    for (int slot = 0; slot < static_cast<int>(m_Panels.size()); ++slot) {
        m_Panels[static_cast<size_t>(slot)]->ShowFrame(std::ranges::count(slots, slot) > 0);
    }
}

void StruckoutModel::ExplodePanels(Vec3 ball, const std::vector<int>& slots) {
    // A ball that breaks nothing only makes a sound.
    if (slots.empty()) return SoundCalls::PlaySE("pitching_se_08", 1);
    const auto& blasts = StruckoutManager::I()->Status().WillBeKaboomedPanelIndexes;
    // Goes by the count alone, so the slots must not repeat.
    const bool isAll = slots.size() == PanelBoard::PANEL_NUM;
    SoundCalls::PlaySE(blasts.empty() ? "pitching_se_03" : "Rocket", blasts.empty() ? 1 : 1.5f);
    for (const int slot : slots) {
        const auto& panel = m_Panels[static_cast<size_t>(slot)];
        panel->Explode(ball);
        if (!isAll && std::ranges::count(blasts, slot) > 0)
            PlayKaboom(panel->Owner().Position(), 1);
    }
    // When the whole wall goes, one effect of triple size at its middle replaces those of the
    // single panels.
    if (isAll) PlayKaboom(Owner().Position(), 3);
}

void StruckoutModel::PlayKaboom(Vec3 place, float size) {
    constexpr float seconds = 2;
    Node& effect = World::Copy(*Template::Load("Struckout/Kaboom"), place, Quat(1, 0, 0, 0));
    effect.SetLocalScale(Vec3(size));
    World::Destroy(&effect, seconds);
}

}  // namespace game::Struckout
