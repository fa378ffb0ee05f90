/*
 * Shows the end of a game on two pages and reports back when the player leaves the second. Show
 * fills both pages from the manager's score and result data before the first one opens, so turning
 * the page only switches nodes. Each page opens in a routine that locks the next button, plays the
 * high score stamp if it belongs there, and then unlocks the button. The result data may be
 * absent; the pages then show zero and leave out the incentives.
 */
#include "game/events/panelpitching/hud/StruckoutResultDialog.h"

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/events/panelpitching/StruckoutManager.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game::Struckout {

COMPONENT(StruckoutResultDialog)

namespace {

// Titles for the kinds whose ToText is not used here; every other kind falls through to ToText.
std::string TitleOf(SpecialPanelKind kind) {
    switch (kind) {
        case SpecialPanelKind::SAMURAI_CENTRAL:
            return "CE & SAMURAI";
        case SpecialPanelKind::SAMURAI_PACIFIC:
            return "PA & SAMURAI";
        case SpecialPanelKind::TIMESLIP:
            return "TS";
        case SpecialPanelKind::TIMESLIP_CENTRAL:
            return "CE & TS";
        case SpecialPanelKind::TIMESLIP_PACIFIC:
            return "PA & TS";
        case SpecialPanelKind::NINTH:
            return "9th";
        case SpecialPanelKind::TENTH:
            return "10th";
        case SpecialPanelKind::MEIKYUKAI:
            return "名球会";
        case SpecialPanelKind::INTERLEAGUE:
            return "両雄";
        default:
            return ToText(kind);
    }
}

void ShowLine(const StruckoutResultDialog::Line& line, const std::string& title, int count) {
    line.m_object->SetActive(true);
    line.m_Title->SetText(title);
    line.m_Num->SetText(std::to_string(count));
}

}  // namespace

void StruckoutResultDialog::Initialize() {
    UtilUIBase::OnWake();
    // The dialog hides itself as soon as it is set up, and Show brings it back.
    Owner().SetActive(false);
}

void StruckoutResultDialog::Show(std::function<void()> closeCallback) {
    m_CloseCallback = std::move(closeCallback);
    SetUpPage1();
    SetUpPage2();
    Owner().SetActive(true);
    ShowPage(0);
}

// The pages

void StruckoutResultDialog::SetUpPage1() {
    const StruckoutManager& game = *StruckoutManager::I();
    const ScoreSetting& setting = game.Data().ScoreSetting;
    for (size_t i = 0; i < m_lstComboCount.size(); ++i) {
        // Labels count from 0 and combos from 1: the label at index 0 tells how many throws broke
        // one panel.
        const int times = game.ScoreInfo().GetTime(static_cast<int>(i) + 1);
        m_lstComboCount[i]->SetText(std::to_string(times));
    }
    SetUpSpecialLines();
    // Without a strength bonus the label stays blank rather than showing 0.
    m_Capacity->SetText(setting.StrengthBonus == 0 ? "" : std::to_string(setting.StrengthBonus));
    const std::string score = std::to_string(game.ScoreInfo().GetCurrentScore(setting, true));
    for (const auto& label : {m_TotalScore, m_TotalScore2}) label->SetText(score);
}

// Hides every line first, then fills as many as are needed. The last line is kept for special
// attacks, so with five lines and six kinds only the first four kinds show.
void StruckoutResultDialog::SetUpSpecialLines() {
    const StruckoutManager& game = *StruckoutManager::I();
    for (const Line& line : m_SpecialLines) line.m_object->SetActive(false);
    // With no lines, size() - 1 below would wrap round to a huge number, and back() would have
    // nothing to return.
    if (m_SpecialLines.empty()) return;
    const auto kinds = game.GetValidSpecialPanelKindList();
    for (size_t i = 0; i < std::min(kinds.size(), m_SpecialLines.size() - 1); ++i) {
        ShowLine(m_SpecialLines[i], TitleOf(kinds[i]),
                 game.ScoreInfo().GetSpecialPanelActualNum(kinds[i]));
    }
    if (!game.Data().ScoreSetting.IsSpecialAttackValid) return;
    ShowLine(m_SpecialLines.back(), "[FFFF00]SPECIAL[-]",
             game.ScoreInfo().GetSpecialAttackTotalNum());
}

void StruckoutResultDialog::SetUpPage2() {
    const auto& result = StruckoutManager::I()->ResultData();
    // The result may be missing or have no further incentive. Both cases hide the whole block, and
    // the return below keeps front() away from an empty list.
    const bool hasNext = result && !result->lstNextIncentives.empty();
    m_NextIncentive->SetActive(hasNext);
    m_DailyTotalScore->SetText(std::to_string(result ? result->dailyTotalPoint : 0));
    if (!hasNext) return;
    const StruckoutIncentive& next = result->lstNextIncentives.front();
    m_NextIncentivePoint->SetText(std::to_string(result->nextIncentivePoint));
    m_NextIncentiveName->SetText(next.text);
    StruckoutUtil::ShowPicture(m_NextIncentiveTexture, next.imgUrl);
}

// Sets m_Page before the routine starts, because PlayPage reads it to pick the node to open and to
// know whether the gains are due.
void StruckoutResultDialog::ShowPage(int page) {
    m_Page = page;
    m_Page1->SetActive(page == 0);
    m_Page2->SetActive(page == 1);
    m_HighScore->SetActive(false);
    const auto& result = StruckoutManager::I()->ResultData();
    // Games with many panels keep it for the second page.
    const int pageOfHighScore = StruckoutManager::I()->IsBurst() ? 1 : 0;
    // The stamp needs a result, a high score and the right page: the first in a normal game, the
    // second in a burst game.
    StartRoutine(PlayPage(result && result->isHighScore && page == pageOfHighScore));
}

Routine StruckoutResultDialog::PlayPage(bool isHighScore) {
    // The button stays off until the opening and the stamp are over, so the page can't be turned
    // in the middle of them.
    m_NextButton->SetEnabled(false);
    const auto opening = Tween::ScaleFrom(m_Page == 0 ? m_Page1 : m_Page2, {.y = 0.1f},
                                          {.seconds = 0.25f, .easing = Easing::BackOut});
    co_await opening;
    if (isHighScore) {
        m_HighScore->SetActive(true);
        SoundCalls::PlaySE("32", 1);
        const auto stamp = Tween::ScaleFrom(m_HighScore, Vec3(3), {.seconds = 0.4f});
        co_await stamp;
    }
    // PlayPage does not wait for the gains to be closed; the button is switched on right after
    // they have been asked for.
    if (m_Page == 1) ShowGetIncentive();
    m_NextButton->SetEnabled(true);
}

void StruckoutResultDialog::ShowGetIncentive() {
    const auto& result = StruckoutManager::I()->ResultData();
    // Nothing gained, or no result, means no window. Otherwise one window opens, with the picture
    // of the first incentive.
    if (!result || result->lstGetIncentives.empty()) return;
    ShowGain("ポイント達成報酬",
             result->GetIncentiveName(0) +
                 "を獲得しました。\n[ff5500]報酬はプレゼントから受け取れます。[-]",
             {StruckoutResultData::UrlOf(result->lstGetIncentives.front())});
}

void StruckoutResultDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Every button makes the sound, but only "button_Next" goes on. On the first page it turns to
    // the second; there it hides the dialog and then calls back.
    if (obj->Name() != "button_Next") return;
    if (m_Page == 0) return ShowPage(1);
    Owner().SetActive(false);
    m_CloseCallback();
}

}  // namespace game::Struckout
