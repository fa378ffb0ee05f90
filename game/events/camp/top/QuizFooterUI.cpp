/*
 * Shows the energy for quizzes and leads into a quiz, or to the means of getting energy when there
 * is none. Setup draws the footer from the shared top data and starts a clock while points are
 * missing; the clock writes its progress back into that data and calls Setup again when a point
 * has come. A tap on the batting button opens the quiz if it is paid for or can be paid, and
 * otherwise asks the player how to recover. A recovery is sent to the server, redraws the footer
 * and then leads straight into the quiz.
 */
#include "game/events/camp/top/QuizFooterUI.h"

#include <algorithm>

#include "game/app/BrokenOffPlays.h"
#include "game/app/Debug.h"
#include "game/app/SceneType.h"
#include "game/events/camp/SceneRoot.h"
#include "game/events/camp/data/QuizBattingUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EnergyClock.h"
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"
#include "toolkit/TweenAlpha.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::EnergyRecoverDialog)
COMPONENT(QuizBatting::EnergyRecoverDialog2)
COMPONENT(QuizBatting::QuizFooterUI)

namespace {

void SetBlinking(Widget& widget, bool isBlinking) {
    widget.Get<TweenAlpha>()->SetEnabled(isBlinking);
    if (!isBlinking) widget.SetAlpha(1);
}

}  // namespace

// Rules

QuizFooterUI::Payment QuizFooterUI::PaymentOf(const EnergyRecovery& recovery) {
    constexpr int can = 1, lightCan = 3;  // items
    const bool isAll = recovery.isAll;
    // Integer division rounds the half down: of 5 points it is 2.
    const int most = recovery.rules.most, energy = isAll ? most : most / 2;
    switch (recovery.way) {
        case EnergyWay::BRIXA_BALL:
            return {.by = "qBall", .cost = recovery.count};
        case EnergyWay::STAMINA:
            return {.by = isAll ? "action" : "actionHalf", .cost = energy};
        case EnergyWay::COST:
            return {.by = isAll ? "attack" : "attackHalf", .cost = energy};
        case EnergyWay::LIGHT_CAN:
            // A light can stands for half the energy here, so filling up takes two. The can below
            // has no half and gives the full amount whatever isAll says.
            return {.by = "item", .cost = energy, .itemId = lightCan, .count = isAll ? 2 : 1};
        case EnergyWay::CAN:
            return {.by = "item", .cost = most, .itemId = can, .count = 1};
        default:
            return {};
    }
}

EnergyStock QuizFooterUI::StockOf(const TopData& top) {
    // Greetings are counted down from the day's limit: after 3 of 10 there are 7 left.
    return {.energy = top.energy.energy,
            .greetings = GREETEDMAX - top.energy.greetCount,
            .balls = top.user.bc,
            .stamina = top.user.stamina(),
            .maxStamina = top.user.staminaMax(),
            .cost = top.user.cost(),
            .maxCost = top.user.costMax(),
            .cans = top.items.potionCount,
            .lightCans = top.items.potionLightCount};
}

std::string QuizFooterUI::RefreshText(int seconds) {
    // Zero means that no clock runs. Otherwise the seconds get two digits, so 125 becomes 2:05.
    if (seconds == 0) return "次の回復まで -:--";
    return fmt::format("次の回復まで[FFFF00]{}:{:02}[-]", seconds / 60, seconds % 60);
}

// The energy

void QuizFooterUI::Show() {
    Owner().SetActive(true);
    PlayAnimationByEndName("FooterUI_In", nullptr);
    Setup();
}

void QuizFooterUI::Setup() {
    // The old clock must go before the early return below, or it would go on counting for a hidden
    // frame; beside a new one it would write to the same label and data.
    StopRoutines("Clock");
    const TopData& top = QuizBattingData::Top();
    const bool isShown = top.IsOpen() && top.isBattingStartable;
    m_BattingFrame->SetActive(isShown);
    m_OpinionButton->Owner().SetActive(!top.IsOpen());
    if (!isShown) return;

    const CampEnergy& energy = top.energy;
    for (size_t i = 0; i < m_EnergyIcon.size(); ++i) {
        // Takes back the blinking that the last clock gave to the next point's icon, which is also
        // hidden again unless that point has come.
        SetBlinking(*m_EnergyIcon[i], false);
        m_EnergyIcon[i]->Owner().SetActive(static_cast<int>(i) < energy.energy);
    }
    const bool isFull = energy.energy >= energy.maxEnergy;
    SetUsable(*m_EnergyRecoverButton, !isFull);
    SetUsable(*m_BattingButton, true);
    // A full stock needs no clock. Otherwise the time left goes on, and where less than a second
    // is known a whole period begins.
    const int seconds = isFull                         ? 0
                        : energy.refreshEnergySec >= 1 ? energy.refreshEnergySec
                                                       : energy.maxRefreshEnergySec;
    SetRefreshTime(seconds);
    if (seconds > 0) StartRoutine(UpdateEnergyRefreshTime(seconds), "Clock");
}

void QuizFooterUI::SetRefreshTime(int seconds) {
    m_EnergyRecoverTime->SetText(RefreshText(seconds));
    SetBlinking(*m_EnergyRecoverTime, seconds != 0);
}

/// The server isn't asked: its next reply counts again.
Routine QuizFooterUI::UpdateEnergyRefreshTime(int seconds) {
    // A copy, because the loop below compares with the count at the start while the shared data
    // changes.
    const CampEnergy now = QuizBattingData::Top().energy;
    const auto next = static_cast<size_t>(now.energy);
    // With more points than icons there is nothing to blink, but the clock still runs.
    if (next < m_EnergyIcon.size()) {
        m_EnergyIcon[next]->Owner().SetActive(true);
        SetBlinking(*m_EnergyIcon[next], true);
    }
    // The period is at least the time left, so that a longer wait from the server still fits into
    // it.
    const EnergyClock clock{.count = now.energy,
                            .secondsToNext = seconds,
                            .period = std::max(now.maxRefreshEnergySec, seconds),
                            .most = now.maxEnergy};
    while (clock.Count() == now.energy) {
        SetRefreshTime(clock.SecondsLeft());
        // Kept up to date in each frame, so that a Setup in between goes on from here instead of
        // from an older time.
        QuizBattingData::Top().energy.refreshEnergySec = clock.SecondsLeft();
        co_await NextFrame();
    }
    // Both values have to be stored before Setup, which reads them to light the icon and to start
    // the clock for the next point.
    QuizBattingData::Top().energy.energy = clock.Count();
    QuizBattingData::Top().energy.refreshEnergySec = clock.SecondsLeft();
    Setup();
}

// Buttons

void QuizFooterUI::OnClickMisc(const Ref<Node>& obj) {
    const TopData& top = QuizBattingData::Top();
    const std::string& name = obj->Name();
    const bool isBatting = name == "GoQuizBattingButton";
    // While the question about recovery is open no button works, and while the quiz is forced only
    // the one that leads to it does.
    if (m_IsRecover || (top.isForceBatting() && !isBatting)) return;
    GuiSoundHelper::PlayOKSound();
    if (isBatting) StartBatting();
    if (name == "EnergyRecoverButton" && top.energy.energy < top.energy.maxEnergy) {
        StartRoutine(Recover());
    }
    if (name == "BBSButton") OpenPage("/community/board?boardId=36&from=eventCamp");
    if (name == "HelpButton") OpenPage("/eventcamp/help");
    if (name == "OpinionButton") StartRoutine(AskForOpinion());
    if (name == "RankingButton") StartRoutine(ShowRankings());
}

Routine QuizFooterUI::ShowRankings() {
    constexpr int players = 0;
    // The ranking scene is opened only after the reply, so that it finds the list.
    co_await QuizBattingUtil::DBRequestRankingList(players);
    SceneRoot::I()->ChangeSubScene(SceneRoot::SUBSCENE::RAINKING);
}

void QuizFooterUI::StartBatting() {
    const TopData& top = QuizBattingData::Top();
    const bool isPaid = top.isBatting;  // an error has broken it off
    // A quiz that was broken off may be resumed with no energy; a new one needs at least one
    // point.
    if (!isPaid && top.energy.energy < 1) return void(StartRoutine(Recover()));
    OpenQuiz();
}

void QuizFooterUI::OpenQuiz() {
    // Counted before the scene changes, so that a play which breaks off has already been noted.
    World::Get<BrokenOffPlays>().CountTry(SceneType::QUIZ_BATTING);
    OpenScene(SceneType::QUIZ_BATTING);
}

Routine QuizFooterUI::AskForOpinion() {
    const Answer<int> choice;
    Dialog<OpinionBoxConfirmDialog>()->Show(choice);
    const int selectNo = co_await choice;
    if (selectNo == UtilUIDialogBase::YES) {
        OpenPage(fmt::format("/help/opinionbox?et={}", QuizBattingData::Top().et));
    } else if (selectNo != UtilUIDialogBase::NO) {
        Debug::LogError("selectNo={}", selectNo);
    }
}

Routine QuizFooterUI::Recover() {
    const auto end = [this] { m_IsRecover = false; };
    m_IsRecover = true;
    // Lowers the flag however the routine ends, also when the player declines; otherwise the
    // footer's buttons would stay dead.
    const Hold recovering(Bind(this, end));
    auto recovery = EnergyRecovery::With<EnergyRecoverDialog, EnergyRecoverDialog2>();
    recovery.stock = [] { return StockOf(QuizBattingData::Top()); };
    recovery.rules.most = QuizBattingData::Top().energy.maxEnergy;
    co_await recovery.Ask();
    if (recovery.way == EnergyWay::NONE) co_return;
    // Greeting costs nothing here: the player is sent to his friends, without a request or a quiz.
    if (recovery.way == EnergyWay::GREETING) co_return OpenPage("/friend/list?from=eventCamp");

    const Payment payment = PaymentOf(recovery);
    co_await QuizBattingUtil::DBRequestEnergyRecover(payment);
    Setup();
    co_await Tell("エナジー回復", "エナジーを回復しました");
    OpenQuiz();
}

}  // namespace game::QuizBatting
