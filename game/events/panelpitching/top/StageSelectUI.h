#pragma once

#include "game/events/panelpitching/StruckoutTopData.h"
#include "game/events/panelpitching/top/StageSelectPitcher.h"
#include "game/ui/UtilUIBase.h"

namespace game::Struckout {

/// The choice of a difficulty: what it asks for, and how each pitcher meets that.
class StageSelectUI : public UtilUIBase {
public:
    INNER_ENUM(ViewType, None = 0, Normal, Detail)

    struct Tab {
        FIELDS(m_Texture, m_Point, m_Lock)

        Need<SpriteView> m_Texture;
        Need<Label> m_Point;
        Need<Node> m_Lock;
    };
    struct Stage_Normal {
        FIELDS(m_object, m_MyBestRanking, m_MyBestRanking_2, m_Params, m_ScalingSpeed)

        Need<Node> m_object;
        Need<Label> m_MyBestRanking;
        Need<Node> m_MyBestRanking_2;
        std::vector<Ref<Label>> m_Params;  // by ParameterKind
        Need<Label> m_ScalingSpeed;
    };
    /// The bounds of the grades: the most for the third, the least for the second and the first.
    struct Stage_Detail {
        FIELDS(m_object, m_lstSpeeds, m_lstControl, m_lstBreak)

        Need<Node> m_object;
        std::vector<Ref<Label>> m_lstSpeeds, m_lstControl, m_lstBreak;
    };

    void OnFrame() override;

    void Show();
    void Hide();
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    /// The position of the stage to begin with, from 1; 0 when none can be played.
    static int OpeningRank(const StruckoutTopData& data);
    static const char* ScalingSpeedText(const StruckoutStage& stage);

    FIELDS(m_EventLogo, m_TodayRuleTexture, m_TodayDescription, m_NextIncentiveName,
           m_NextIncentivePoint, m_RankSprite, m_NormalUI, m_DetailUI, pitchers, m_Tabs,
           m_lstEnergy, m_EnergyCountLabel)

private:
    void SetupEnergy();
    void SetupStages();
    void SetupRank(int newRank);
    void ShowStage(const StruckoutStage& stage);
    void ShowTabs();
    void ShowView(ViewType type);
    void StartPitching();

    Need<SpriteView> m_EventLogo;
    Need<PictureView> m_TodayRuleTexture;
    Need<Label> m_TodayDescription, m_NextIncentiveName, m_NextIncentivePoint;
    Need<SpriteView> m_RankSprite;
    Stage_Normal m_NormalUI;
    Stage_Detail m_DetailUI;
    std::vector<Ref<StageSelectPitcher>> pitchers;
    std::vector<Tab> m_Tabs;  // by stage
    std::vector<Ref<SpriteView>> m_lstEnergy;
    Need<Label> m_EnergyCountLabel;  // until the next point comes back
    ViewType m_ViewType = ViewType::None;
    int m_CurrentRank = 0;  // the chosen stage's position, from 1
};

}  // namespace game::Struckout
