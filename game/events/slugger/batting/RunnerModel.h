#pragma once

#include <vector>

#include "game/events/slugger/YakyuBanData.h"

namespace game {

/// A runner on his base, dressed for his club.
class RunnerModel : public Component {
public:
    void OnDestroy() override { RemoveMaterial(); }

    void Init(const BatterParam& param);
    void LoadTexture(int64_t teamId, BatterParam::RaceType race);
    void RemoveMaterial();

    FIELDS(m_MainSurface, m_Helmet_R, m_Helmet_L, m_Wristband, m_SkinSurface)

private:
    Need<Node> m_MainSurface;
    Need<Node> m_Helmet_R, m_Helmet_L;
    Need<Node> m_Wristband;
    std::vector<Ref<Node>> m_SkinSurface;  // the body's, then that of the hands
};

/// Puts the runners on their bases, unless the player wants it simple.
class BattingYakyuBanRunnerPositioner : public Component {
public:
    void SetRunner(const YakyuBanData& data);

    FIELDS(m_PositionBases, m_Runner)

private:
    std::vector<Ref<Node>> m_PositionBases;  // first, second, third
    Need<Node> m_Runner;                     // template
    std::vector<Ref<Node>> m_CurrentRunners;
};

}  // namespace game
