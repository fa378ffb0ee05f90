#pragma once

#include "game/cards/CardUI.h"
#include "game/events/battingcenter/EnergySet.h"
#include "game/events/battingcenter/EventHeader.h"
#include "toolkit/PictureView.h"

namespace game {

class BattingCenter_TopScene;

/// The first screen of the batting center: how the player stands, and ways to all others.
class BattingCenterEntranceUI : public UtilUIBase {
public:
    INNER_ENUM(BOTTOM_BUTTON_TYPE, RANKING_BUTTON = 0, RULE_BUTTON, BBS_BUTTON)

    void Setup(std::shared_ptr<BattingCenter::BattingCenterSelectData> data,
               BattingCenter_TopScene& scene);
    void OnFrame() override;

    /// A touch winds the animation on. Then the card shows.
    void Show(Action onComplete);
    void PlayHide(Action onComplete);  // the way to the machines
    void Hide();
    void LimitMissionSetup();  // begins or ends

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;

    FIELDS(m_Header, m_LimitMisshonIcon, m_HoldingTime, m_HoldingTimeLabel, m_EventEndLabel,
           m_DailyEventPoint, m_DailyRanking, m_TotalEventPoint, m_StarCount, m_ClearRate,
           m_NextWinPoint, m_NextGift, m_EntryButton, m_EnergyButton, m_GetHelpSkillButton,
           m_EnergySet, m_RA_CardParent)

private:
    void SetupPlayer();
    void FinishShow();
    Routine ShowCard();
    void HideCard();

    Need<BattingCenterEventHeader> m_Header;
    Need<Node> m_LimitMisshonIcon;
    Need<Node> m_HoldingTime;  // covers the entry while it is closed
    Need<Label> m_HoldingTimeLabel, m_EventEndLabel;
    Need<Label> m_DailyEventPoint, m_DailyRanking, m_TotalEventPoint, m_StarCount, m_ClearRate;
    Need<Label> m_NextWinPoint, m_NextGift;
    Need<SpriteView> m_EntryButton, m_EnergyButton, m_GetHelpSkillButton;
    Need<EnergySet> m_EnergySet;
    Need<Node> m_RA_CardParent;

    std::shared_ptr<BattingCenter::BattingCenterSelectData> m_BattingCenterData;
    Ref<BattingCenter_TopScene> m_SceneController;
    Action m_AnimationCompleteAction;
    bool m_isAppearing = false;
    Ref<CardUI> m_Card;
};

}  // namespace game
