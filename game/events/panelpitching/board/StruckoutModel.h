#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "engine/physics/RigidBody.h"
#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/PanelBoard.h"
#include "toolkit/Atlas.h"

namespace game::Struckout {

/// A panel of the wall: nine pieces that fly apart.
class StruckoutPanel : public Component {
public:
    void Build(const Ref<Material>& material);
    void SetUp(const PanelData& data, const Ref<Atlas>& atlas);  // whole again
    void ShowFrame(bool isShown);
    void Explode(Vec3 point);

    static constexpr float Size = 0.6f;  // in metres, at scale 1

private:
    struct Fragment {
        Ref<MeshRenderer> renderer;
        Ref<RigidBody> body;
        Vec3 place;
    };

    void ShowWhole(bool isWhole);
    void Draw();
    void Draw(Mesh& mesh, Vec2 cell, float cells) const;

    Ref<MeshRenderer> m_whole;  // in place of the fragments, until it breaks
    std::vector<Fragment> m_fragments;
    Ref<Atlas> m_atlas;
    std::vector<std::string> m_sprites;  // from back to front
    bool m_isFramed = false;
};

/// The wall over the plate, at which the pitchers throw.
class StruckoutModel : public SingletonComponent<StruckoutModel> {
public:
    void Reset();  // as the board stands for the present pitcher
    /// They fly in one by one. Return how long that takes, in seconds.
    float PlayInitAnimation();
    float PlayChargeAnimation(const std::vector<int>& slots);

    /// Round those that a throw will break.
    void ShowFrames(const std::vector<int>& slots);
    void ExplodePanels(Vec3 ball, const std::vector<int>& slots);

    /// A point of the board in the world. See PanelBoard for courses.
    Vec3 MappingPos01ToStruckout(Vec2 course) const;

    FIELDS(m_Atlas, m_Material)

protected:
    void Initialize() override;

private:
    void SetUp(int slot, const PanelData& data);
    float FlyIn(const std::vector<int>& slots);
    void PlayKaboom(Vec3 place, float size);

    Need<Atlas> m_Atlas;
    Need<Material> m_Material;  // shows the atlas
    std::vector<Ref<StruckoutPanel>> m_Panels;
};

}  // namespace game::Struckout
