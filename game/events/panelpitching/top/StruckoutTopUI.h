#pragma once

#include <vector>

#include "game/events/panelpitching/StruckoutTopData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {
enum class SceneType : int;
}

namespace game::Struckout {

/// One of the nine in the overview. A tap shows his values.
class TopPitcherUI : public Component {
public:
    void Show(const StruckoutPitcher& pitcher, bool isPlayable);
    void ShowSelected(const StruckoutPitcher& pitcher, bool isSelected);

    FIELDS(m_Thumbnail, m_Select, m_SelectBoost, m_Boost, m_SpecialAttack)

private:
    Need<PictureView> m_Thumbnail;
    Need<Node> m_Select, m_SelectBoost;  // the frame, by whether the event makes him stronger
    Need<Node> m_Boost, m_SpecialAttack;
};

/// The overview: the pitchers, one of them at a time with his values, best points, the next reward,
/// energy, and the ways from here.
class StruckoutTopUI : public UtilUIBase {
public:
    /// In thirtieths of a second: then the card shows the next pitcher.
    static constexpr int ChangeTime = 150;

    void OnFrame() override;

    void Show();
    void Hide() { Owner().SetActive(false); }
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>&) override {}
    void OnClickMisc(const Ref<Node>& obj) override;

    /// "+ 30" in the colour of its reason; empty when both are the same.
    static std::string DifferenceText(int finalValue, int baseValue, int boost);

    FIELDS(m_EventLogo, m_Card, m_PitcherThumbnail, m_Pitchers, m_SpeedParam, m_ControlLabel,
           m_BreakingLabel, m_Speed_AddParam, m_Control_AddLabel, m_Breaking_AddLabel,
           m_EventTotalMyBestPoint, m_DailyTotalMyBestPoint, m_EventTotalMyBestRanking,
           m_DailyTotalMyBestRanking, m_EventTotalMyBestRanking_2, m_DailyTotalMyBestRanking_2,
           m_DailyTotalMyBestTitle, m_DailyTotalPoint_Title, m_DailyTotalPoint, m_IncentivePoint,
           m_NextIncentiveName, m_IncentiveTexture, m_FinishNextIncentive, m_lstEnergy,
           m_StageButton, m_OpinionButton, m_HoldingTime_Sprite, m_HoldingTime_Label)

private:
    void SetupPitchers();
    void ShowPitcher();
    void SetupScores();
    void SetupIncentive();
    void SetupButtons();
    void EnterStage();
    Routine EnterLesson(SceneType lesson);

    Need<SpriteView> m_EventLogo;
    Need<Node> m_Card;
    Need<PictureView> m_PitcherThumbnail;
    std::vector<Ref<TopPitcherUI>> m_Pitchers;
    Need<Label> m_SpeedParam, m_ControlLabel, m_BreakingLabel;
    Need<Label> m_Speed_AddParam, m_Control_AddLabel, m_Breaking_AddLabel;
    Need<Label> m_EventTotalMyBestPoint, m_DailyTotalMyBestPoint;
    Need<Label> m_EventTotalMyBestRanking, m_DailyTotalMyBestRanking;
    Need<Node> m_EventTotalMyBestRanking_2, m_DailyTotalMyBestRanking_2;  // what stands behind them
    Need<Label> m_DailyTotalMyBestTitle, m_DailyTotalPoint_Title, m_DailyTotalPoint;
    Need<Label> m_IncentivePoint, m_NextIncentiveName;
    Need<PictureView> m_IncentiveTexture;
    Need<Node> m_FinishNextIncentive;
    std::vector<Ref<SpriteView>> m_lstEnergy;
    Need<Button> m_StageButton;
    Need<Node> m_OpinionButton;
    Need<Node> m_HoldingTime_Sprite;  // while nobody may play
    Need<Label> m_HoldingTime_Label;  // why
    int deltaTime = 0;
    int m_SelectPitcher = 0;
};

/// A rank, with what stands behind it; without one the words for that.
void ShowRankOrNone(Label& label, Node& suffix, int rank);

}  // namespace game::Struckout
