#pragma once

#include "game/app/SingletonComponent.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::Struckout {

/// One parameter of a pitcher: as many cells are lit as the stage's levels that he reaches, and
/// one.
class PitcherInfoParameterUI : public Component {
public:
    void SetUp(int onCount, bool isBoost);

    FIELDS(m_Gauge)

private:
    std::vector<Ref<SpriteView>> m_Gauge;  // from the left
};

/// A pitcher in the list of those who are still to throw.
class StruckoutPitcherInfoUI : public Component {
public:
    void SetUp(int orderIndex);

    FIELDS(m_Num, m_Thumbnail, m_TeamIcon, m_PlayerName, m_Boost, m_Parameters)

private:
    Need<Label> m_Num;
    Ref<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_PlayerName;
    Ref<Node> m_Boost;
    std::vector<Ref<PitcherInfoParameterUI>> m_Parameters;  // by ParameterKind
};

/// Who pitches, and who comes next.
class PitcherInfoUIManager : public SingletonComponent<PitcherInfoUIManager> {
public:
    void SetUp();
    void Hide() { m_Root->SetActive(false); }
    /// His number in the order, and that the event makes him stronger.
    void Introduce(std::function<void()> onFinish);

    FIELDS(m_Root, m_PitcherInfos)

protected:
    void Initialize() override { Hide(); }

private:
    Need<Node> m_Root;
    std::vector<Ref<StruckoutPitcherInfoUI>> m_PitcherInfos;
};

}  // namespace game::Struckout
