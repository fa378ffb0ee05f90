/*
 * Fills and runs the overview of the event from the data that StruckoutTopManager holds. Show sets
 * up the pitchers, scores, next reward and buttons before it makes the view visible. After that
 * OnFrame keeps energy current and moves the large card from pitcher to pitcher, while a tap on a
 * pitcher picks one directly. Both ways set m_SelectPitcher and call ShowPitcher, which redraws
 * the card and the frames. The other buttons are passed on to the manager, apart from a detour
 * through a lesson that is still to be played.
 */
#include "game/events/panelpitching/top/StruckoutTopUI.h"

#include <array>
#include <cstdlib>

#include "game/app/FrameSteps.h"
#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/events/panelpitching/top/EnergyPoints.h"
#include "game/events/panelpitching/top/StruckoutTopManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::Struckout {

COMPONENT(TopPitcherUI)
COMPONENT(StruckoutTopUI)

namespace {

const StruckoutTopData& Data() {
    return StruckoutTopManager::I()->TopData();
}

}  // namespace

// Rank 0 stands for being unranked: the words replace the number and the suffix disappears, since
// it only makes sense behind a number.
void ShowRankOrNone(Label& label, Node& suffix, int rank) {
    label.SetText(rank == 0 ? "圏外" : std::to_string(rank));
    suffix.SetActive(rank != 0);
}

// Pitchers

void TopPitcherUI::Show(const StruckoutPitcher& pitcher, bool isPlayable) {
    StruckoutUtil::ShowPicture(m_Thumbnail, pitcher.thumbPath);
    ShowEnabled(Owner(), isPlayable);
    m_Boost->SetActive(pitcher.IsBoost());
    m_SpecialAttack->SetActive(pitcher.IsSpecialAttack());
    // Starts without a frame. ShowPitcher sets the frames of the whole row afterwards.
    ShowSelected(pitcher, false);
}

// At most one of the two frames is lit, chosen by IsBoost(); without selection both are off.
void TopPitcherUI::ShowSelected(const StruckoutPitcher& pitcher, bool isSelected) {
    m_Select->SetActive(isSelected && !pitcher.IsBoost());
    m_SelectBoost->SetActive(isSelected && pitcher.IsBoost());
}

void StruckoutTopUI::SetupPitchers() {
    const auto& pitchers = Data().lstPitcherParams;
    for (size_t i = 0; i < m_Pitchers.size(); ++i) {
        // Slots beyond the end of the list are hidden, and pitchers beyond the last slot are left
        // out of the row.
        const bool isThere = i < pitchers.size();
        m_Pitchers[i]->Owner().SetActive(isThere);
        if (isThere) {
            m_Pitchers[i]->Show(pitchers[i], Data().CheckPlayableChara(pitchers[i].charaId));
        }
    }
    // Has to follow the loop, because TopPitcherUI::Show clears the selection frames.
    ShowPitcher();
}

void StruckoutTopUI::ShowPitcher() {
    const auto& pitchers = Data().lstPitcherParams;
    // The cast turns a negative index into a huge one, so the single comparison below rejects both
    // ends and hides the card.
    const auto selected = static_cast<size_t>(m_SelectPitcher);
    m_Card->SetActive(selected < pitchers.size());
    if (selected >= pitchers.size()) return;
    const StruckoutPitcher& shown = pitchers[selected];
    const std::array values{&m_SpeedParam, &m_ControlLabel, &m_BreakingLabel};
    const std::array differences{&m_Speed_AddParam, &m_Control_AddLabel, &m_Breaking_AddLabel};
    for (size_t i = 0; i < values.size(); ++i) {
        // The position in the two arrays doubles as the ParameterKind, so speed, control and
        // breaking must stay in the order of that enum.
        const auto kind = static_cast<ParameterKind>(i);
        const int base = shown.baseParam.GetPitcherParam(kind);
        (*values[i])->SetText(std::to_string(base));
        (*differences[i])
            ->SetText(DifferenceText(shown.finalParam.GetPitcherParam(kind), base,
                                     shown.boostParam.GetPitcherParam(kind)));
    }
    StruckoutUtil::ShowPicture(m_PitcherThumbnail, shown.thumbPath_Large);
    for (size_t i = 0; i < std::min(m_Pitchers.size(), pitchers.size()); ++i) {
        m_Pitchers[i]->ShowSelected(pitchers[i], i == selected);
    }
}

// The boost is looked at first and gives its own colour; without one the sign of the difference
// decides. Base 50 and final 80 without boost give "[ff9900]+ 30[-]", final 40 gives "[0099ff]-
// 10[-]". The number itself is unsigned, as the prefix already carries the sign.
std::string StruckoutTopUI::DifferenceText(int finalValue, int baseValue, int boost) {
    if (finalValue == baseValue) return {};
    const char* prefix = boost >= 1               ? "[fff000]+ "
                         : finalValue < baseValue ? "[0099ff]- "
                                                  : "[ff9900]+ ";
    return fmt::format("{}{}[-]", prefix, std::abs(finalValue - baseValue));
}

// The view

void StruckoutTopUI::Show() {
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, false);
    m_EventLogo->SetSprite(Data().isBurst() ? "top_logo_burst" : "top_logo_normal");
    SetupPitchers();
    SetupScores();
    SetupIncentive();
    SetupButtons();
    EnergyPoints::Show(m_lstEnergy, Data());
    // Comes last, so the view appears with its content already in place.
    Owner().SetActive(true);
}

void StruckoutTopUI::SetupScores() {
    const StruckoutTopData& data = Data();
    m_EventTotalMyBestPoint->SetText(std::to_string(data.eventBestPoint));
    m_DailyTotalMyBestPoint->SetText(std::to_string(data.dailyBestPoint));
    ShowRankOrNone(*m_EventTotalMyBestRanking, *m_EventTotalMyBestRanking_2, data.eventBestRanking);
    ShowRankOrNone(*m_DailyTotalMyBestRanking, *m_DailyTotalMyBestRanking_2, data.dailyBestRanking);
    // The day is taken from the event's own time in the data and not from the device's clock, so
    // the titles match the scores beside them.
    const std::string today = UtilSystem::UnixtimeToString(data.currentEventUTime, "M/d");
    m_DailyTotalMyBestTitle->SetText(today + "のトータルマイベストPT");
    m_DailyTotalPoint_Title->SetText(today + "の累計獲得PT");
    m_DailyTotalPoint->SetText(std::to_string(data.dailyTotalPoint));
}

void StruckoutTopUI::SetupIncentive() {
    // Only the first of the next rewards is shown. With an empty list the finished mark appears,
    // the name is blank, the picture is hidden and the remaining points read 0.
    const auto& next = Data().nextIncentives;
    const bool hasNext = !next.empty();
    m_FinishNextIncentive->SetActive(!hasNext);
    m_NextIncentiveName->SetText(hasNext ? next.front().text : "");
    m_IncentivePoint->SetText(
        fmt::format("あと　[ff9900]{}[-]", hasNext ? Data().nextIncentivePoint : 0));
    m_IncentiveTexture->Owner().SetActive(hasNext);
    StruckoutUtil::ShowPicture(m_IncentiveTexture, hasNext ? next.front().imgUrl : "");
}

void StruckoutTopUI::SetupButtons() {
    // Indexed by eventStatus. Status 1 is the open one and has no text; a new status needs its
    // entry here, otherwise the label stays blank.
    constexpr std::array closed{
        "本イベントは終了しました", "", "6:00〜23:29", "6:00〜23:29", "本イベントは終了しました",
        "本イベントは終了しました"};
    const int status = Data().eventStatus;
    const bool isOpen = status == 1;
    // A negative status becomes a huge index and falls under the same range check as one that is
    // too large.
    const auto reason = static_cast<size_t>(status);
    m_StageButton->SetEnabled(isOpen);
    ShowEnabled(m_StageButton->Owner(), isOpen);
    m_HoldingTime_Sprite->SetActive(!isOpen);
    m_HoldingTime_Label->SetText(reason < closed.size() ? closed[reason] : "");
    // Status 5 swaps the stage button for the opinion button, so exactly one of them is visible.
    m_OpinionButton->SetActive(status == 5);
    m_StageButton->Owner().SetActive(status != 5);
}

void StruckoutTopUI::OnFrame() {
    // Drawn before the early return, so energy is up to date in every frame and not just when the
    // card changes.
    EnergyPoints::Show(m_lstEnergy, Data());
    const int count = static_cast<int>(Data().lstPitcherParams.size());
    deltaTime += FrameSteps();
    // The card changes once more than 150 thirtieths, about five seconds, have gone by. The test
    // for an empty list also protects the modulo below from a division by zero.
    if (deltaTime <= ChangeTime || count == 0) return;
    deltaTime = 0;
    // Wraps around: with nine pitchers, index 8 is followed by 0.
    m_SelectPitcher = (m_SelectPitcher + 1) % count;
    ShowPitcher();
}

// Buttons

void StruckoutTopUI::OnClickSelect(const Ref<Node>&, int nNum) {
    // Restarts the wait, so a tapped pitcher gets his full time on the card.
    deltaTime = 0;
    // Buttons count from 1, the list from 0.
    m_SelectPitcher = nNum - 1;
    ShowPitcher();
}

void StruckoutTopUI::OnClickMisc(const Ref<Node>& obj) {
    StruckoutTopManager& top = *StruckoutTopManager::I();
    // Stands before the sound, so a tap that is refused stays silent.
    if (!top.IsOnTouchEnable()) return;
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "EnterStageButton") EnterStage();
    if (name == "EnterButton") top.ChangeState(StruckoutTopState::SelectStage);
    if (name == "RankingButton") top.ChangeState(StruckoutTopState::Ranking);
    if (name == "HelpButton") top.ChangeState(StruckoutTopState::Help);
    if (name == "BoardButton") top.ChangeState(StruckoutTopState::Board);
    if (name == "OpinionButton") top.ShowOpinionDialog();
}

void StruckoutTopUI::EnterStage() {
    const bool isBurst = Data().isBurst();
    // HaveData is true while the lesson is still to be played. Normal and burst events have
    // separate lessons, so having done one doesn't skip the other.
    if (UtilTutorial::HaveData(isBurst ? TutorialIds::STRUCKOUT_TUTORIAL_BOMB
                                       : TutorialIds::STRUCKOUT_TUTORIAL)) {
        StartRoutine(EnterLesson(isBurst ? SceneType::STRUCK_OUT_TUTORIAL_BURST
                                         : SceneType::STRUCK_OUT_TUTORIAL_NORMAL));
    } else {
        StruckoutTopManager::I()->ChangeState(StruckoutTopState::SelectStage);
    }
}

Routine StruckoutTopUI::EnterLesson(SceneType lesson) {
    co_await Tell("チュートリアル", "ルール説明のため、チュートリアルステージへ移行します。");
    OpenScene(lesson);
}

}  // namespace game::Struckout
