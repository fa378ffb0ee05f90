/*
 * Fills the tab of the league's home run combo from the shared LeagueData::pressureHomeRunTopData
 * and answers the player's input there. Show draws the whole tab, while SetupComboCount renews
 * only the digits. Turning the digits, counting down to the next turn and loading a page of
 * history each run as a routine over several frames. The first two are stopped by name before they
 * start anew; the third is held in m_Paging, so that one page is loaded at a time.
 */
#include "game/league/pressurehomerun/LeagueMainViewPressureHomeRunUI.h"

#include <algorithm>

#include "engine/data/Date.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/AddChild.h"
#include "toolkit/Button.h"

namespace game {

COMPONENT(LeaguePressureHomeRunHistoryItem)
COMPONENT(LeaguePressureHomeRunComboCount)
COMPONENT(LeagueMainViewPressureHomeRunUI)

using namespace League;

// Rows and digits

void LeaguePressureHomeRunHistoryItem::Setup(const PressureHomeRunBattingHistory& history) {
    static constexpr std::array marks{"× ", "〇 ", "△ "};  // by BattingResultType
    // Checked before the lookup, so that a result without a mark shows the name alone: 1 gives "〇
    // " and the name, while 3 or -1 gives no mark.
    const bool isKnown = history.result >= 0 && history.result < static_cast<int>(marks.size());
    m_DateTimeLabel->SetText(history.date);
    m_UserNameLabel->SetText((isKnown ? marks[history.result] : "") + history.userInfo.Name());
}

// Turns the digit over only if it differs from the one held. AnimationEvent_ChangeSprite picks the
// sprite by m_CurrentNum, so the new number is stored before the clip plays.
void LeaguePressureHomeRunComboCount::PlayAnimation(int digit) {
    m_Sprite->Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    if (std::exchange(m_CurrentNum, digit) == digit) return;
    m_Animation->Play();
    SoundCalls::PlaySE("OpenCard", 1);
}

void LeaguePressureHomeRunComboCount::AnimationEvent_ChangeSprite() {
    m_Sprite->SetSprite(fmt::format("combo_num_{}", m_CurrentNum));
}

// The tab

void LeagueMainViewPressureHomeRunUI::OnWake() {
    LeagueView::OnWake();
    m_ComboCountImageBase->SetActive(false);
    m_List->view->onDragFinish.Add(this, &LeagueMainViewPressureHomeRunUI::OnScrollBottom);
}

void LeagueMainViewPressureHomeRunUI::Show() {
    LeagueView::Show();
    const auto& top = LeagueData::pressureHomeRunTopData;
    if (!top || !top->eventData) return;
    const PressureHomeRunEventData& event = *top->eventData;
    m_RecoverableCountLabel->SetText(std::to_string(event.recoverableCount));
    m_HighScore->SetText(std::to_string(event.maxComboCount));
    m_LeagueNameLabel->SetText(LeagueData::Top().guildInfo.Name() + "　ホームランヒストリー");
    SetupComboCount();
    ShowReward(*top);
    ShowStartButton(event);
    ShowHistory(false);
}

// Makes as many digits as the number needs and removes none later; spare places in front are
// filled with zeros. Once 120 has been shown, a combo of 7 is passed on as "007".
void LeagueMainViewPressureHomeRunUI::SetupComboCount() {
    constexpr float width = 36.8f;
    const auto& top = LeagueData::pressureHomeRunTopData;
    if (!top || !top->eventData) return;
    std::string count = std::to_string(top->eventData->comboCount);
    while (m_ComboCountImages.size() < count.size()) {
        Node& digit = AddChild(*m_ComboCountImagesParent, *m_ComboCountImageBase);
        // Digits are added from the units leftwards: the first lies at x 0, the second at -36.8,
        // the third at -73.6.
        digit.SetLocalPosition({-width * static_cast<float>(m_ComboCountImages.size()), 0, 0});
        digit.SetActive(true);
        m_ComboCountImages.push_back(digit.Get<LeaguePressureHomeRunComboCount>());
        Node& caption = m_CurrentComboCountImage->Owner();
        // The caption gives way by one width for each digit after the first, and only when that
        // digit is made, so later calls don't push it further.
        if (m_ComboCountImages.size() > 1) {
            caption.SetLocalPosition(caption.LocalPosition() - Vec3(width, 0, 0));
        }
    }
    count.insert(0, m_ComboCountImages.size() - count.size(), '0');
    // A turn still under way would go on setting digits of the old number among the new ones.
    StopRoutines("Digits");
    StartRoutine(TurnDigits(count), "Digits");
}

/// One after the other, the first digit first.
Routine LeagueMainViewPressureHomeRunUI::TurnDigits(std::string count) {
    for (size_t i = 0; i < count.size(); ++i) {
        for (int frames = 0; frames < 2; ++frames) co_await NextFrame();
        // The text begins with the highest place and m_ComboCountImages with the units, so the
        // index is mirrored: of "120" the '1' at i = 0 goes to image 2.
        m_ComboCountImages[count.size() - 1 - i]->PlayAnimation(count[i] - '0');
    }
}

// A title fills only the achievement picture, another reward the name and the reward picture. What
// doesn't apply gets an empty text or path, as do all three if there is no reward.
void LeagueMainViewPressureHomeRunUI::ShowReward(const PressureHomeRunTopData& top) {
    const PressureHomeRunReward* reward = top.GetReward();
    const bool isTitle = reward && reward->isAchievement;
    m_RequiredComboCountLabel->SetText(std::to_string(top.GetRewardRemainingCount()));
    m_RewardNameLabel->SetText(reward && !isTitle ? reward->text : "");
    ShowRowPicture(m_RewardImage, reward && !isTitle ? reward->imgPath : "");
    ShowRowPicture(m_AchievementImage, isTitle ? reward->imgPath : "");
}

void LeagueMainViewPressureHomeRunUI::ShowStartButton(const PressureHomeRunEventData& event) {
    // A countdown left from an earlier Show would go on writing its message and unlock the button
    // at its end, even during an interval.
    StopRoutines("Countdown");
    m_StartBattingButton->SetSprite(event.isInterval ? "btn_stop" : "btn_start");
    UnlockStartButton(!event.isInterval && event.isActiveBatting);
    if (event.isInterval) {
        // Has to follow UnlockStartButton, which greys a locked button: "btn_stop" is shown
        // ungreyed, yet stays disabled.
        m_StartBattingButton->SetGreyed(false);
        m_BattingMessage->SetText("イベント休止中");
    } else if (!event.isActiveBatting) {
        StartRoutine(CountDown(event.SecondsToNextTurn()), "Countdown");
    }
}

void LeagueMainViewPressureHomeRunUI::UnlockStartButton(bool unlocked) {
    m_StartBattingButton->Get<Button>()->SetEnabled(unlocked);
    m_StartBattingButton->SetGreyed(!unlocked);
    m_TermSwitchingTimeSprite->SetActive(!unlocked);
}

// Hours are neither padded nor wrapped at a day: 3725 ends in 1:02:05 and 90000 in 25:00:00.
std::string LeagueMainViewPressureHomeRunUI::CountdownText(int64_t seconds) {
    return fmt::format("リセットまで {}:{:02}:{:02}", seconds / 3600, seconds / 60 % 60,
                       seconds % 60);
}

Routine LeagueMainViewPressureHomeRunUI::CountDown(int64_t seconds) {
    // The end is fixed once and the rest is taken from the clock, so uneven frames add no error. 0
    // is still shown; the button unlocks after that, or at once if the start is negative.
    const int64_t end = Date::Now() + seconds;
    for (; seconds >= 0; seconds = end - Date::Now()) {
        m_BattingMessage->SetText(CountdownText(seconds));
        co_await NextFrame();
    }
    UnlockStartButton(true);
}

// Who has batted

void LeagueMainViewPressureHomeRunUI::ShowHistory(bool isAppend) {
    const auto& held = LeagueData::pressureHomeRunTopData->battingHistories;
    const std::vector latestFirst(held.rbegin(), held.rend());
    isAppend ? m_List->Update(latestFirst, &LeaguePressureHomeRunHistoryItem::Setup)
             : m_List->Show(latestFirst, &LeaguePressureHomeRunHistoryItem::Setup);
}

/// At its end earlier plays are asked for, at its start new ones.
void LeagueMainViewPressureHomeRunUI::OnScrollBottom() {
    constexpr float nearEdge = 0.01f;
    const auto& top = LeagueData::pressureHomeRunTopData;
    const float position = m_List->view->Position().y;
    const bool isAtEnd = position > 1 - nearEdge;
    // A drag that ends between the two edges, or while a page is loading, asks for nothing.
    if (!top || m_Paging.Running() || (!isAtEnd && position >= nearEdge)) return;
    const int lastPage = std::max(top->battingHistoryPageNum, m_LastPage);
    // If 2 is the last page known, the end of the list asks for page 3.
    m_Paging = StartRoutine(AddHistory(isAtEnd ? lastPage + 1 : 0));
}

Routine LeagueMainViewPressureHomeRunUI::AddHistory(int page) {
    const auto top = LeagueData::pressureHomeRunTopData;
    const size_t before = top->battingHistories.size();
    co_await LeagueUtil::DBRequestLeaguePressureHomeRunBattingHistoryData(page);
    // Only a page that brought plays counts as reached, so an empty one is asked for again at the
    // next drag to the end. The maximum keeps a reload of page 0 from setting m_LastPage back.
    if (top->battingHistories.size() > before) m_LastPage = std::max(m_LastPage, page);
    ShowHistory(true);
}

// The player's turn

void LeagueMainViewPressureHomeRunUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "PressureHomeRunBattingStartButton") StartRoutine(StartBatting());
}

Routine LeagueMainViewPressureHomeRunUI::StartBatting() {
    co_await LeagueUtil::DBRequestLeaguePressureHomeRunBattingAvailable();
    if (LeagueData::canBatting) {
        SceneManager::I()->changeSceneToGame(SceneType::PRESSURE_HOME_RUN_BATTING, false,
                                             ScreenAnimation::Type::BLACK_SHUTTER);
    } else {
        Dialog<YesDialog>()->Show(
            "メッセージ", "他のリーグメンバーがバッティング中です。しばらくお待ちください。",
            nullptr, true);
    }
}

}  // namespace game
