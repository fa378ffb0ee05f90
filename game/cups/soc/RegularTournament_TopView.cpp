/*
 * Runs the cup's top page, from the request for its state to the notices, the battle list and the
 * buttons. Enter clears the page and starts Start, which waits for the story or a replay before
 * Build fills in the page; the end of the opening clip then lets the player touch it. The notices
 * form a queue that shares one page of the battle list, and a ranking result leaves the queue once
 * the player pages on. TearDown resets this state on entering and on leaving.
 */
#include "game/cups/soc/RegularTournament_TopView.h"

#include <map>

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/cups/replay/RegularTournament_ReplayRoot.h"
#include "game/cups/soc/CupPages.h"
#include "game/cups/soc/RegularTournament_Controller.h"
#include "game/cups/soc/RegularTournament_VSModel.h"
#include "game/cups/soc/SOCUtil.h"
#include "game/cups/soc/ScheduleRuleDialog.h"
#include "game/data/TextUtil.h"
#include "game/data/UtilJSON.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(RegularTournament_TopView)

using enum SOCTop_Data::eTopStatus;

// The menu

void RegularTournament_TopView::Top_Menu::Show(const SOCTop_Data& data) const {
    m_TopMenu->SetActive(true);
    m_Senreki_Blind->SetActive(!data.isSenreki);
    m_Tournament->SetActive(data.isTournament);
    m_Ranking->SetActive(!data.isTournament);
    m_TodayPop->SetActive(!data.rules.empty());
    m_MedalCountLabel->SetText(std::to_string(data.medals));
    // Cells without a rule are blanked, so they don't keep the date of an earlier visit: with two
    // rules, the text of the third cell is cleared.
    for (size_t i = 0; i < m_Cells.size(); ++i) {
        m_Cells[i]->SetText(i < data.rules.size() ? data.rules[i].date : "");
    }
    m_SOC_HigherRankingHistoryButton->SetActive(data.isWinnersViewEnable);
}

// The first page

void RegularTournament_TopView::FirstView::SetParam(const SOCTop_Data& data) {
    // The order of the checks below is the order of the queue, with a ranking result in front of
    // the rest. On a day with a result and a next battle it holds Ranking, then NextBattle.
    m_notices.clear();
    if (m_cRankingResultView->Setparam(data)) m_notices.push_back(Ranking);
    if (data.m_MessageInfo) {
        m_cMessageView->SetParam(data);
        m_notices.push_back(ShowMessage);
    }
    // A day that is being aggregated with a battle to come gets two notices, as NextBattle is
    // added behind this one.
    if (data.isAggregate && data.m_NextBattle) {
        m_cMatchingView->setParam(data);
        m_notices.push_back(Matching);
    }
    if (data.m_OffHour) {
        m_cOffhoursView->SetParam(data);
        m_notices.push_back(Offhours);
    }
    if (data.m_NextBattle) {
        const auto board = RegularTournament_VSModel::CreateVSModel(m_FirstView, *data.m_NextBattle,
                                                                    false, data.isTournament);
        // Kept because the board is made anew on each visit, so TearDown has to destroy it.
        if (board) m_NextVSModel = &board->Owner();
        m_notices.push_back(NextBattle);
    }
    // Hides every notice for now; ShowTeamArea brings up the first when the page is ready for it.
    Show(None);
}

void RegularTournament_TopView::FirstView::Show(eTopStatus eStatus) const {
    // There is a board only on a day with a next battle, hence the check.
    if (m_NextVSModel) m_NextVSModel->SetActive(eStatus == NextBattle);
    m_cMatchingView->Owner().SetActive(eStatus == Matching);
    m_cMessageView->Owner().SetActive(eStatus == ShowMessage);
    // These two are switched off first and then opened by their own Show, whereas the others just
    // follow the status. None therefore hides everything.
    m_cOffhoursView->Owner().SetActive(false);
    m_cRankingResultView->Owner().SetActive(false);
    if (eStatus == Offhours) m_cOffhoursView->Show();
    if (eStatus == Ranking) m_cRankingResultView->Show();
}

// Entering

void RegularTournament_TopView::Enter(Action onOpened) {
    m_Callback_OnEnter = std::move(onOpened);
    // Clears what an earlier visit left before the request goes out, so old content isn't shown
    // while it runs.
    TearDown();
    StartRoutine(Start());
}

Routine RegularTournament_TopView::Start() {
    const JSONElement element =
        co_await Ask<DBRequestRegularTournamentTop>().OrElse(LeaveForNewsPage);
    cTopData = SOCTop_Data::Read(element);
    if (!cTopData.cupName.empty()) {
        m_Controller->SetUIParam(cTopData.cupName, SOCTop_Data::GetToday());
    }
    const auto& next = cTopData.m_NextBattle;
    const Ref<SceneManager> scenes = SceneManager::I();
    // Passes on the start of the next battle, or 0 when there is none.
    scenes->KeepScene(next ? RegularTournament_VSModel::Battle::StartOf(*next) : 0);
    // Told before the waits for the player below; otherwise the preparation of the scene would
    // last until they had answered.
    scenes->notifyEndPrepareScene(nullptr);

    // A refusal comes inside a normal reply. Its message is shown, the player goes to the dugout,
    // and the page is not built.
    if (UtilJSON::HasValue(element, "failedMsg")) {
        co_await Tell("Error!", TextUtil::convTag(element.getValueString("failedMsg")));
        OpenScene(SceneType::Dugout);
        co_return;
    }
    // The opening story takes the place of both the replay and the ending on that visit.
    if (SOCUtil::IsNeedTutorial(TutorialIds::SOC_OP)) {
        co_await ShowOpening();
    } else {
        co_await OfferReplay();
        co_await ShowEnding();
    }
    // Comes after the waits above, so the page stays hidden behind the story and the questions.
    Build();
}

Routine RegularTournament_TopView::ShowOpening() {
    const Answer<bool> ready;
    UtilTutorial::Prepare(TutorialIds::SOC_OP, ready);
    const bool isReady = co_await ready;
    const TutorialData* pages = SOCUtil::GetTutorialData(TutorialIds::SOC_OP);
    // Returns before TutorialReaded, so a story that couldn't be prepared isn't marked as read.
    if (!isReady || !pages) co_return;
    const Answer<> ended;
    m_Controller->SetFooterActive(false);
    m_OP->Show(*pages, ended);
    // Marked when the story is shown, not when it ends, so breaking it off midway still counts as
    // read.
    SOCUtil::TutorialReaded(TutorialIds::SOC_OP);
    co_await ended;
    m_Controller->SetFooterActive(true);
}

Routine RegularTournament_TopView::OfferReplay() {
    // An id of 0 stands for no replay. One that isn't among the battles in the data gives a null
    // pointer, and the offer is dropped as well.
    const int id = cTopData.m_RankingResult ? cTopData.m_RankingResult->replayId : 0;
    const SOCTop_Data::Battle* battle = id != 0 ? cTopData.GetBattleData_fromId(id) : nullptr;
    if (!battle) co_return;
    const bool isWanted =
        co_await AskYesNo("未確認の試合結果があります", "白熱した試合の結果を\n確認しましょう！");
    if (!isWanted) co_return;
    const RegularTournament_ReplayRoot::Match match{.battleId = id, .battle = *battle};
    co_await RegularTournament_ReplayRoot::Open(match);
}

Routine RegularTournament_TopView::ShowEnding() {
    // HaveEDData has to be asked first, because endingInfo is dereferenced below.
    if (!SOCUtil::IsNeedTutorial(TutorialIds::SOC_ED) || !cTopData.HaveEDData()) co_return;
    const Answer<> ended;
    m_Controller->SetFooterActive(false);
    m_ED->Show(*cTopData.endingInfo, ended);
    SOCUtil::TutorialReaded(TutorialIds::SOC_ED);
    co_await ended;
    m_Controller->SetFooterActive(true);
}

void RegularTournament_TopView::Build() {
    m_TopMenu.Show(cTopData);
    m_FirstView.SetParam(cTopData);
    const Ref<Node> first = m_FirstView.m_FirstView;
    const auto& list = m_TeamArea.m_cViewList;
    list->SetMonthDay(cTopData.monthDay);
    first->SetActive(m_FirstView.Status() != None);
    // The page of notices joins the list before SetParam adds to it, and stays out of it when
    // there is nothing to tell.
    if (m_FirstView.Status() != None) list->AddView(first);
    list->SetParam(cTopData);
    SetupMatchHeader();
    m_TeamArea.m_TeamArea->SetActive(true);
    m_HeaderSprite->SetSprite(cTopData.isTournament
                                  ? "alwaystournament_match_logo_header_final@sprite"
                                  : "alwaystournament_match_logo_header@sprite");
    // A ranking result waits for OnFinishInAnimation, so that it doesn't start to play under the
    // opening clip.
    if (m_FirstView.Status() != Ranking) ShowTeamArea();
    PlayInAnimation(nullptr);
}

bool RegularTournament_TopView::GrowsOld() const {
    const bool isResult = m_FirstView.Status() == Ranking;
    // The result itself is one of the notices, so there is more to see from the second one on, or
    // when the list has a next page.
    const bool hasMore = m_FirstView.m_notices.size() > 1 || m_TeamArea.m_cViewList->HasNext();
    return CanTouch() && !(isResult && hasMore) && !RegularTournament_ReplayRoot::IsShown();
}

void RegularTournament_TopView::SetupMatchHeader() {
    m_TeamArea.m_MatchHeader->SetActive(true);
    const auto& reinforce = cTopData.m_Reinforce;
    // The icon has its USE look only at the full reinforcement; below that the message is shown
    // with the plain look.
    if (reinforce && reinforce->use) {
        m_TeamArea.m_ReinforceIcon->Setup(reinforce->msg, reinforce->IsMaxReinforced()
                                                              ? Dugout::REINFORCE_ICON_TYPE::USE
                                                              : Dugout::REINFORCE_ICON_TYPE::NONE);
    } else {
        m_TeamArea.m_ReinforceIcon->Setup("未補強", Dugout::REINFORCE_ICON_TYPE::NONE);
    }
    // Filled in advance, as ShowChart just opens it.
    if (cTopData.m_PickUp) m_TeamArea.m_RadarChart->Setup(*cTopData.m_PickUp);
    m_TeamArea.m_RadarChart->Owner().SetActive(false);
    const eTopStatus status = m_FirstView.Status();
    // The picked player goes with the coming battle, so the area is hidden on the other notices
    // even when the data has one.
    const bool hasChart = cTopData.m_PickUp && (status == Matching || status == NextBattle);
    m_TeamArea.m_PickupPlayer->SetActive(hasChart);
}

void RegularTournament_TopView::OnFinishInAnimation() {
    // The exchange makes this run once per visit: it sets the flag and returns if it was set
    // before. TearDown clears it for the next visit.
    if (std::exchange(m_bStart, true)) return;
    PlayAnimationByEndName("idle", nullptr);
    FinishAnimation_In();
    // Makes up for the call that Build left out for a ranking result.
    if (m_FirstView.Status() == Ranking) ShowTeamArea();
}

void RegularTournament_TopView::ShowTeamArea() {
    m_TeamArea.m_cViewList->Show();
    m_TeamArea.m_cViewList->ChangeArrowStatus(m_FirstView.Status() != Ranking);
    // SetParam left the notices hidden, so the first one appears here.
    m_FirstView.Show(m_FirstView.Status());
    // The way on is an arrow of its own, which comes with the end of the result.
    ShowFirstTutorial();
}

void RegularTournament_TopView::ShowFirstTutorial() {
    const eTopStatus status = m_FirstView.Status();
    if (status == NextBattle) {
        SOCUtil::ShowTutorial(TutorialIds::SOCTOP_BEFOURBATTLE, nullptr, false);
    } else if (status == Matching) {
        SOCUtil::ShowTutorial(TutorialIds::SOCTOP_BATTLE, nullptr, false);
    }
}

// Paging

bool RegularTournament_TopView::CanTouch() const {
    // Touches are refused until the opening clip has ended, during a page turn, and while the
    // ranking result is still moving.
    return m_bStart && !m_isPaging && !m_FirstView.m_cRankingResultView->IsAnimation();
}

void RegularTournament_TopView::Page(eMoveDirection direction) {
    const auto& list = m_TeamArea.m_cViewList;
    const auto isFirstView = [this] {
        return m_TeamArea.m_cViewList->IsCurrentView(m_FirstView.m_FirstView);
    };
    // Asked before the turn and again in the callback after it. Just a turn that really left the
    // first page reaches OnPaged as true.
    const bool wasFirstView = isFirstView();
    const auto onPaged = [=, this] { OnPaged(wasFirstView && !isFirstView()); };
    // A return of -1 means the list did not turn, so the paging flag stays off and the chart stays
    // as it is.
    if (list->ChangeVSModel(direction, Bind(this, onPaged)) == -1) {
        // On a day without battles the next notice takes the place of the result.
        const bool isNotice = m_FirstView.Status() == Ranking && m_FirstView.m_notices.size() > 1;
        // Nothing moves in this case, so OnPaged is called directly to take the result out of the
        // queue.
        if (direction == eMoveDirection::LEFT && wasFirstView && isNotice) OnPaged(true);
        return;
    }
    // Blocks further touches until OnPaged clears it.
    m_isPaging = true;
    m_TeamArea.m_RadarChart->Hide();
}

void RegularTournament_TopView::OnPaged(bool wasFirstView) {
    m_isPaging = false;
    const auto& list = m_TeamArea.m_cViewList;
    const Ref<Node> first = m_FirstView.m_FirstView;
    // The result is told once; what comes after it takes its page.
    if (wasFirstView && m_FirstView.Status() == Ranking) {
        m_FirstView.m_cRankingResultView->Hide();
        // Drops the front of the queue, so Status moves on: from Ranking, Matching, NextBattle to
        // Matching, NextBattle. Other notices are not taken out by paging.
        m_FirstView.m_notices.erase(m_FirstView.m_notices.begin());
        // The list decides whether this page is on, so its state is put back after the notices
        // inside were swapped.
        const bool isActive = first->Active();
        m_FirstView.Show(m_FirstView.Status());
        first->SetActive(isActive);
        // An empty page must not stay in the list, or the player could page back to nothing.
        if (m_FirstView.Status() == None) list->RemoveView(first);
    }
    // Brings in the arrows that ShowTeamArea held back during a ranking result.
    list->ChangeArrowStatus(true);
    m_TeamArea.m_MatchHeader->SetActive(list->IsTopPage());
    const eTopStatus status = m_FirstView.Status();
    // Worked out again because the status may just have changed, for example from Ranking to
    // Matching.
    m_TeamArea.m_PickupPlayer->SetActive(cTopData.m_PickUp &&
                                         (status == Matching || status == NextBattle));
    if (list->IsCurrentView(first)) {
        ShowFirstTutorial();
    } else {
        SOCUtil::ShowTutorial(TutorialIds::SOCTOP_BATTLERESULT, nullptr);
    }
}

void RegularTournament_TopView::SwipeEnd(const Swipe& swipe) {
    using enum SOC_BattleList::eMoveDirection;
    if (!CanTouch() || !CupPages::IsPaging(swipe)) return;
    Page(swipe.Direction().x > 0 ? LEFT : RIGHT);
}

// Buttons

void RegularTournament_TopView::OnClickMisc(const Ref<Node>& obj) {
    static const std::map<std::string, RT_VIEWTYPE, std::less<>> ways{
        {"alwaystournament_sporder_botton", RT_VIEWTYPE::DUGOUT},
        {"alwaystournament_rules_botton", RT_VIEWTYPE::SCHEDULE},
        {"alwaystournament_ranking_botton", RT_VIEWTYPE::RANKING},
        {"alwaystournament_tournament_botton", RT_VIEWTYPE::RANKING},
        {"alwaystournament_rainforce_button", RT_VIEWTYPE::REINFORCE},
        {"alwaystournament_medal_botton", RT_VIEWTYPE::EXCHANGE_MEDAL},
        {"alwaystournament_history_botton", RT_VIEWTYPE::RECORD},
        {"alwaystournament_board_botton", RT_VIEWTYPE::BULLETIN_BOARD},
        {"alwaystournament_help_botton", RT_VIEWTYPE::HELP}};
    constexpr std::string_view ruleButton = "alwaystournament_rules_cale_frame_";

    // Stands before the sound, so a refused tap is silent.
    if (!CanTouch()) return;
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    // Buttons that merely lead to another view are handled by the table; a new one needs just a
    // line there.
    if (const auto way = ways.find(name); way != ways.end()) return ChangeScene(way->second);
    // The buttons count from 1 and the rules from 0, so a name ending in "1" opens rule 0. It
    // reads one character, which limits this to nine buttons.
    if (name.starts_with(ruleButton)) return ShowRules(name.back() - '1');
    // The second arrow also goes left, the one direction in which Page lets the next notice
    // replace a result.
    if (name == "alwaystournament_match_left_button" || name == "alwaystournament_match_arrow2") {
        Page(eMoveDirection::LEFT);
    } else if (name == "alwaystournament_match_right_button") {
        Page(eMoveDirection::RIGHT);
    } else if (name == "alwaystournament_pickup_ana_botton") {
        ShowChart();
    } else if (name == "alwaystournament_tournament_result_botton") {
        OpenScene(SceneType::SOC_HIGHER_RANKING_HISTORY);
    }
}

void RegularTournament_TopView::ShowRules(size_t rule) {
    // A name that ends in something below '1' wraps round to a huge index and is turned away here
    // too.
    if (rule >= cTopData.rules.size()) return;
    const SOCTop_Data::Rule& shown = cTopData.rules[rule];
    // A day has one main rule here, so the second place in the dialog's list is filled with empty
    // text.
    Dialog<ScheduleRuleDialog>()->Show(shown.date, "大会ルール", {shown.mainRule, ""},
                                       shown.subRule);
}

void RegularTournament_TopView::ShowChart() {
    if (m_TeamArea.m_RadarChart->bShow()) return;
    if (SOCUtil::IsNeedTutorial(TutorialIds::SOCTOP_BATTLE)) {
        SOCUtil::ShowTutorial(TutorialIds::SOCTOP_CHART, nullptr);
    }
    m_TeamArea.m_RadarChart->Show();
}

// Leaving

void RegularTournament_TopView::Leave(Action onClosed) {
    RegularTournament_ViewBase::Leave(std::move(onClosed));
    TearDown();
}

// Runs before the first Build as well as after one, so it must not rely on a page that was filled.
// What Build or SetParam sets up for a visit has to be undone here, or it carries over to the
// next.
void RegularTournament_TopView::TearDown() {
    m_bStart = m_isPaging = false;
    m_TeamArea.m_MatchHeader->SetActive(false);
    m_TeamArea.m_RadarChart->Leave();
    m_TeamArea.m_TeamArea->SetActive(false);
    // Taken out whether or not Build added it, so the next visit can add the page afresh.
    m_TeamArea.m_cViewList->RemoveView(m_FirstView.m_FirstView);
    m_TeamArea.m_cViewList->Hide();
    m_TopMenu.m_TopMenu->SetActive(false);
    m_FirstView.m_notices.clear();
    m_FirstView.m_cRankingResultView->Hide();
    if (m_FirstView.m_NextVSModel) World::Destroy(m_FirstView.m_NextVSModel);
    // Cleared before Show below, which would otherwise use the board that was just destroyed.
    m_FirstView.m_NextVSModel = nullptr;
    m_FirstView.Show(None);
    m_HeaderSprite->SetSprite("");
}

}  // namespace game
