#pragma once

#include <vector>

#include "game/league/LeagueView.h"
#include "game/league/data/PressureHomeRunTopData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

/// One play of a member in the list.
class LeaguePressureHomeRunHistoryItem : public Component {
public:
    void Setup(const League::PressureHomeRunBattingHistory& history);

    FIELDS(m_DateTimeLabel, m_UserNameLabel)

private:
    Need<Label> m_DateTimeLabel, m_UserNameLabel;
};

/// A digit of the combo. It turns over when it changes.
class LeaguePressureHomeRunComboCount : public Component {
public:
    void PlayAnimation(int digit);
    void AnimationEvent_ChangeSprite();

    FIELDS(m_Animation, m_Sprite)
    METHODS(LeaguePressureHomeRunComboCount, AnimationEvent_ChangeSprite)

private:
    Need<ClipPlayer> m_Animation;
    Need<SpriteView> m_Sprite;
    int m_CurrentNum = 0;
};

/// The tab with the league's combo of home runs: the next reward, who has batted, and the player's
/// turn. The main screen asks the server before each Show.
class LeagueMainViewPressureHomeRunUI : public LeagueView {
public:
    void OnWake() override;
    void Show() override;
    /// The combo has changed.
    void SetupComboCount();

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnScrollBottom();

    static std::string CountdownText(int64_t seconds);

    FIELDS(m_RecoverableCountLabel, m_CurrentComboCountImage, m_ComboCountImagesParent,
           m_ComboCountImageBase, m_HighScore, m_LeagueNameLabel, m_RequiredComboCountLabel,
           m_RewardNameLabel, m_RewardImage, m_AchievementImage, m_StartBattingButton,
           m_TermSwitchingTimeSprite, m_BattingMessage, m_List)

private:
    void ShowReward(const League::PressureHomeRunTopData& top);
    void ShowStartButton(const League::PressureHomeRunEventData& event);
    void UnlockStartButton(bool unlocked);
    void ShowHistory(bool isAppend);
    Routine CountDown(int64_t seconds);
    Routine TurnDigits(std::string count);
    Routine AddHistory(int page);
    Routine StartBatting();

    Need<Label> m_RecoverableCountLabel;
    Need<SpriteView> m_CurrentComboCountImage;  // left of the digits
    Need<Node> m_ComboCountImagesParent, m_ComboCountImageBase;
    Need<Label> m_HighScore, m_LeagueNameLabel, m_RequiredComboCountLabel, m_RewardNameLabel;
    Need<PictureView> m_RewardImage, m_AchievementImage;
    Need<SpriteView> m_StartBattingButton;
    Need<Node> m_TermSwitchingTimeSprite;  // while it is locked; the message lies on it
    Need<Label> m_BattingMessage;
    Need<RowList> m_List;

    std::vector<Ref<LeaguePressureHomeRunComboCount>> m_ComboCountImages;  // units first
    RoutineHandle m_Paging;  // while a page of the history is on its way
    int m_LastPage = 0;      // with plays; each reply for the top begins at 0 again
};

}  // namespace game
