/*
 * Runs the event's top screen, from the server's reply to the panels, dialogs and scenes it leads
 * to. Entering the scene asks the server; ReadReply stores the answer in the shared m_SelectData,
 * and RunAfterJsonLoad picks what is due from it: story, counting, league choice, battle or the
 * time between battles. Choosing a league and recovering energy pass through the same two steps in
 * that order. The area in view and the energy to spend are static members of SelectData, so they
 * outlast the scene.
 */
#include "game/events/leaguebattle/BrixaSeries_TopScene.h"

#include "game/app/Common.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/events/leaguebattle/BrixaSeries_AreaEffect.h"
#include "game/events/leaguebattle/BrixaSeries_BattleResultDialog.h"
#include "game/events/leaguebattle/BrixaSeries_EnergyDialogs.h"
#include "game/events/leaguebattle/BrixaSeries_SelectLeagueDialog.h"
#include "game/events/leaguebattle/DBRequestBrixaSeries.h"
#include "game/events/leaguebattle/Util.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EnergyRecovery.h"

namespace game {

COMPONENT(BrixaSeries_TopScene)

using BrixaSeries::LEAGUE;
using BrixaSeries::SelectData;
using BrixaSeries::Util;

// The visit

void BrixaSeries_TopScene::OnBegin() {
    LoadAtlases();
}

void BrixaSeries_TopScene::LoadAtlases() {
    LoadAtlas(m_AtlasBrixaSeries, AssetBundleId::BRIXASERIES_2015_ATLAS, "BrixaSeries2016");
}

void BrixaSeries_TopScene::onEnterScene() {
    // Repeated on entry because onLeaveScene unloads the atlas.
    LoadAtlases();
    // Goes by the data held before the reply; RunAfterJsonLoad chooses the music again once the
    // new state is known.
    PlayMusic();
    StartRoutine(Boot());
}

Routine BrixaSeries_TopScene::Boot() {
    const JSONElement reply = co_await Ask<DBRequestBrixaSeriesTop>().OrElse(OnRecieveError);
    ReadReply(reply);
    RunAfterJsonLoad(true);
}

void BrixaSeries_TopScene::onLeaveScene() {
    UnloadAtlas(m_AtlasBrixaSeries);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

void BrixaSeries_TopScene::PlayMusic() const {
    SoundCalls::PlayBGMById(m_SelectData->isOpen ? "223-06" : "171-02", 1);
}

void BrixaSeries_TopScene::ReadReply(const JSONElement& reply) {
    Util::SaveLog(reply);
    SelectData::Deserialize(*m_SelectData, reply);
    const SelectData& data = *m_SelectData;
    // Just a running battle has an end to pass on: data read at 100 with 600 seconds left gives
    // 700. In other states 0 is passed.
    const bool isBattle = data.isOpen && !data.isAggregate && data.restSeconds > 0;
    SceneManager::I()->KeepScene(isBattle ? data.realtimeAtDeserialize + data.restSeconds : 0);
}

void BrixaSeries_TopScene::ChangeScene(const std::string& url) {
    // Without the kept data the next battle opens on the default area instead of the last one.
    s_lastSelectData = nullptr;
    OpenPage(url);
}

void BrixaSeries_TopScene::LeaveFor(UrlListEnum page) {
    s_lastSelectData = nullptr;
    SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg(Common::Url(page)));
}

void BrixaSeries_TopScene::OnRecieveError() {
    LeaveFor(UrlListEnum::NEWS);
}

// What a reply leads to

void BrixaSeries_TopScene::RunAfterJsonLoad(bool bChangeState) {
    PlayMusic();
    ShowWhatIsDue(bChangeState);
    notifyEndPrepareScene();
}

// The order of the cases matters: a story comes before all else, and counting hides the league
// choice and the battle. After the event's end the story is left to ShowBetweenBattles. If no
// battle is open and bChangeState is false, the screen stays as it is.
void BrixaSeries_TopScene::ShowWhatIsDue(bool bChangeState) {
    const SelectData& data = *m_SelectData;
    if (!data.isEventEnd && data.stageId != 0) {
        StartRoutine(ShowStory([this] { RunAfterJsonLoad(true); }));
    } else if (data.isAggregate) {
        ShowAggregate();
    } else if (data.needLeagueSelect) {
        ShowLeagueSelect();
    } else if (data.isOpen) {
        ShowBattle(bChangeState);
    } else if (bChangeState) {
        ShowBetweenBattles();
    }
}

Routine BrixaSeries_TopScene::ShowStory(Action onEnd) {
    // The stage is set to 0 as the story starts. Otherwise RunAfterJsonLoad, called at its end,
    // would find it due again and tell it without end.
    co_await PlayStory(std::exchange(m_SelectData->stageId, 0));
    PlayMusic();  // the story had its own
    onEnd();
}

void BrixaSeries_TopScene::ShowAggregate() {
    m_HeaderFooter->SetupOpinionBox(*m_SelectData);
    HidePanels();
    ShowFooterMenu();
    // The footer button and the notice that all areas are excited wait for this callback.
    m_GameInfoUI->ShowAggregate(*m_SelectData, [this] {
        if (m_SelectData->isAllAreaExcited) {
            Tell("全エリア熱狂！",
                 "全てのエリアが熱狂したため、対戦は終了しました。"
                 "集計完了までしばらくお待ちください。");
        }
        ShowFooterButton(true);
    });
    AwaitNextBattle();
}

// The battle

void BrixaSeries_TopScene::ShowBattle(bool bChangeState) {
    const SelectData& data = *m_SelectData;
    // StartBatting leaves this data behind, so finding it means a return from batting: the area
    // stays unless it has gone out of play meanwhile. Taking it out at once makes the next visit
    // start at the default area. A refresh with bChangeState false keeps the area as well.
    if (std::exchange(s_lastSelectData, nullptr)) {
        const auto* area = data.GetAreaData(SelectData::areaId);
        if (!area || !area->IsInPlay()) SelectData::areaId = data.defaultAreaId;
    } else if (bChangeState) {
        SelectData::areaId = data.defaultAreaId;
    }
    Setup();
    // A mere refresh keeps the panels and starts the comments again, as Setup has reset their
    // index.
    if (bChangeState) {
        StartRoutine(OpenBattle());
    } else {
        ShowComment();
    }
}

/// The map, and what has happened since the last visit.
Routine BrixaSeries_TopScene::OpenBattle() {
    const SelectData& data = *m_SelectData;
    // Serves as the callback of a dialog and is then awaited, which holds the routine until the
    // player has gone on.
    const Answer<> seen;
    if (data.isFirst || Util::IsNeedTutorial(TutorialIds::BRIXASERIES2016_TOP)) {
        m_eState = STATE::MAP;
        // Shown directly instead of through the white fade of ChangeState, as the opening
        // information follows at once.
        ShowState(m_eState);
        m_GameInfoUI->ShowBegine(data, seen);
        co_await seen;
    } else {
        ChangeState(STATE::MAP);
    }
    ShowFooterMenu();
    co_await Explain(TutorialIds::BRIXASERIES2016_TOP);
    if (data.isAreaOpen) {
        Dialog<BrixaSeries_AreaEffect>()->Show(data.areaNumber, seen);
        co_await seen;
    }
    if (data.freneticBonus.empty()) co_return;
    // Just the first bonus of the list is announced.
    const BrixaSeries::FreneticBonus& bonus = data.freneticBonus.front();
    Tell("集計完了！",
         fmt::format("{}エリアの熱狂ボーナス！\n熱狂pt{}獲得！", bonus.areaName, bonus.addPoint));
}

void BrixaSeries_TopScene::Setup() {
    m_TopUI->Setup(m_SelectData, SelectData::areaId, *this);
    m_HeaderFooter->Setup(*m_SelectData, *this);
    m_MainUI->Setup(m_SelectData, this);
    m_MapManager->Setup(*this, SelectData::areaId);
    m_cCommentNextIndex = 0;
}

void BrixaSeries_TopScene::ShowComment() {
    const auto& comments = m_SelectData->comments;
    // Also keeps the modulo below from dividing by zero.
    if (comments.empty()) return;
    const std::string& comment = comments[m_cCommentNextIndex % comments.size()];
    // Wraps round: with 3 comments, index 2 is followed by 0. The callback below asks for the next
    // one, so the comments go on in a circle.
    m_cCommentNextIndex = (m_cCommentNextIndex + 1) % comments.size();
    m_HeaderFooter->ShowComment(comment, [this] { ShowComment(); });
}

void BrixaSeries_TopScene::ChangeState(STATE state) {
    m_eState = state;
    // The callback reads m_eState when it runs, so if the state changes again during the fade, the
    // newer one is shown.
    GUIOverlayManager::I()->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::WHITE,
                                              Bind(this, [this] { ShowState(m_eState); }));
}

void BrixaSeries_TopScene::ShowState(STATE state) {
    // Hiding everything first lets each state switch on just what it needs.
    HidePanels();
    if (state == STATE::MAP || state == STATE::AREASELECT) {
        UncoverScreen();
        m_HeaderFooter->Owner().SetActive(true);
        m_HeaderFooter->SetBackButtonActive(state == STATE::AREASELECT);
    }
    if (state == STATE::MAP) m_TopUI->Show();
    if (state == STATE::AREASELECT) m_MainUI->Show(SelectData::areaId);
    ShowComment();
}

void BrixaSeries_TopScene::HidePanels() {
    m_TopUI->Hide();
    m_MainUI->Hide();
    m_HeaderFooter->Owner().SetActive(false);
}

void BrixaSeries_TopScene::ChangeArea(int nAreaID) {
    // Choosing the area already in view would start the camera and the panel's animation for
    // nothing.
    if (nAreaID == SelectData::areaId) return;
    SelectData::areaId = nAreaID;
    m_MapManager->MoveCamera(nAreaID);
    m_TopUI->PlayChangeArea(nAreaID);
}

// Between two battles, and after the last

void BrixaSeries_TopScene::ShowBetweenBattles() {
    m_HeaderFooter->SetupOpinionBox(*m_SelectData);
    HidePanels();
    // Kept as a callback, so the result dialog opens when the information panel calls for it.
    const auto showResults = [this] {
        ShowFooterButton(false);
        Dialog<BrixaSeries_BattleResultDialog>()->Show(*m_SelectData);
    };
    if (!m_SelectData->isEventEnd) {
        m_GameInfoUI->ShowResult(*m_SelectData, showResults);
        // On a first visit the footer menu waits until the results are shown.
        if (!m_SelectData->isFirst) ShowFooterMenu();
        AwaitNextBattle();
    } else if (m_SelectData->stageId != 0) {
        // The last story runs before the closing panel. ShowStory clears stageId, so with the same
        // data a later call takes the branch below.
        StartRoutine(
            ShowStory([this, showResults] { m_GameInfoUI->ShowEnd(*m_SelectData, showResults); }));
    } else {
        ShowFooterButton(false);
        m_GameInfoUI->ShowEndAfter(*m_SelectData);
    }
}

void BrixaSeries_TopScene::AwaitNextBattle() {
    m_GameInfoUI->Init(m_SelectData, [this] { StartRoutine(GoToBattle()); });
}

/// Who has just opened the rankings reads them first.
Routine BrixaSeries_TopScene::GoToBattle() {
    // Each wait guards the next step: first the server, then the closing of the rankings, then the
    // player's reading of the notice. Opening the same scene again asks for the new battle's data.
    co_await SceneManager::AwaitServer();
    co_await Until([this] { return !m_Ranking_new->Owner().Active(); });
    co_await Tell("開幕！", "次戦の開幕時間になりました！移動します！");
    OpenScene(SceneType::BRIXASERIES_TOP);
    m_GameInfoUI->Owner().SetActive(false);
}

void BrixaSeries_TopScene::ShowFooterButton(bool isAggregate) {
    // Setup comes before the panel is switched on and reduced to its one button.
    m_HeaderFooter->Setup(*this);
    m_HeaderFooter->Owner().SetActive(true);
    m_HeaderFooter->SetOnlyButton(isAggregate);
    ShowFooterMenu();
}

void BrixaSeries_TopScene::ShowFooterMenu() {
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, true);
}

void BrixaSeries_TopScene::ShowED() {
    m_ED->Show(*m_SelectData, [this] { ShowFooterButton(false); });
}

// The league

void BrixaSeries_TopScene::ShowLeagueSelect() {
    const SelectData& data = *m_SelectData;
    // A club that names either side settles the league, so the player isn't asked.
    const bool isOfClub = data.myTeamId == data.CentralLeagueData().teamId ||
                          data.myTeamId == data.PacificLeagueData().teamId;
    StartRoutine(isOfClub ? ShowAdvancedSelect() : SelectLeague());
}

Routine BrixaSeries_TopScene::SelectLeague() {
    const auto dialog = Dialog<BrixaSeries_SelectLeagueDialog>();
    const Answer<int> chosen;
    dialog->Show(m_SelectData->CentralLeagueData(), m_SelectData->PacificLeagueData(), chosen);
    const int league = co_await chosen;
    // Closing the dialog answers with none of the three leagues. The player is told that he can't
    // take part, and is led to the news.
    if (league != LEAGUE::CENTRAL && league != LEAGUE::PACIPIC && league != LEAGUE::RANDOM) {
        co_await Tell("選択しないと参加できません",
                      "参加するにはどちらかを選択する必要があります。");
        LeaveFor(UrlListEnum::NEWS);
        co_return;
    }
    // The reply must be read before ShowDone, which shows the league in m_SelectData. After RANDOM
    // the side can't be told from the choice itself.
    co_await Join(league);
    const Answer<> seen;
    dialog->ShowDone(*m_SelectData, seen);
    co_await seen;
    // Starts over from the new data, which decides whether a story, a battle or something else
    // comes next.
    RunAfterJsonLoad(true);
}

/// The player's club gives its name to one of the sides: there he belongs.
Routine BrixaSeries_TopScene::ShowAdvancedSelect() {
    co_await Join(LEAGUE::CENTRAL);
    const SelectData& data = *m_SelectData;
    const bool isCentral = data.myTeamId == data.CentralLeagueData().teamId;
    const BrixaSeries::LeagueData side =
        isCentral ? data.CentralLeagueData() : data.PacificLeagueData();
    const Answer<> seen;
    Dialog<BrixaSeries_SelectLeagueDialog>()->ShowAdvancedTeam(side, seen);
    co_await seen;
    RunAfterJsonLoad(true);
}

// Shared by both ways into a league; whoever awaits it finds m_SelectData already renewed.
Routine BrixaSeries_TopScene::Join(int league) {
    const JSONElement reply =
        co_await Ask<DBRequestBrixaSeriesLeague>(league).OrElse(OnRecieveError);
    ReadReply(reply);
}

// Energy

void BrixaSeries_TopScene::ShowToBattingDialog() {
    // With no energy the question how much to use is replaced by the offer to recover some.
    if (m_SelectData->myData.GetEnergyCount() < 1) return ShowRecoverEnergyDialog();
    const auto onAnswer = [this](int answer) {
        if (answer == BrixaSeries_UseEnergyDialog::ONE) StartBatting(1);
        if (answer == BrixaSeries_UseEnergyDialog::ALL) {
            // The count is read when the answer comes: with 3 left, ALL starts a play for 3.
            StartBatting(m_SelectData->myData.GetEnergyCount());
        }
    };
    Dialog<BrixaSeries_UseEnergyDialog>()->Show(Bind(this, onAnswer), m_SelectData, *this);
}

void BrixaSeries_TopScene::StartBatting(int energy) {
    if (SceneManager::I()->IsSceneOver()) return;
    // Both values must be in place before the scene changes: this one brings the player back to
    // the same area, the other tells how much energy he spends.
    s_lastSelectData = m_SelectData;
    SelectData::useEnegy = energy;
    OpenScene(SceneType::BRIXASERIES_BATTING);
}

void BrixaSeries_TopScene::ShowRecoverEnergyDialog() {
    StartRoutine(RecoverEnergy());
}

Routine BrixaSeries_TopScene::RecoverEnergy() {
    using ITEM = BrixaSeries_RecoverEnergyDialog2016::ENERGY_RECOVERY_ITEM;
    EnergyRecovery recovery = EnergyRecovery::With<BrixaSeries_RecoverEnergyDialog2016,
                                                   BrixaSeries_RecoverEnergyConfirmDialog>();
    recovery.rules = BrixaSeries_RecoverEnergyDialog2016::Rules();
    // Passed as a function, so the stock is read from the current data whenever it is asked for.
    recovery.stock = [this] {
        return BrixaSeries_RecoverEnergyDialog2016::StockOf(m_SelectData->myData);
    };
    co_await recovery.Ask();
    if (recovery.isFull) ShowEnergyIsFull();
    const ITEM item = BrixaSeries_RecoverEnergyDialog2016::ItemOf(recovery.way);
    // Nothing is requested if no item was chosen or the scene ended while the dialogs were open.
    if (item == ITEM::NONE || SceneManager::I()->IsSceneOver()) co_return;

    const JSONElement reply =
        co_await Ask<DBRequestBrixaSeriesRecover>(static_cast<int>(item), recovery.count)
            .OrElse(ErrorRequestEnegy);
    SuccessRequestEnegy(reply);
}

void BrixaSeries_TopScene::ShowEnergyIsFull() {
    Tell("エナジー回復", "エナジーは最大です！\nバッティングに挑戦しましょう！");
}

void BrixaSeries_TopScene::SuccessRequestEnegy(const JSONElement& reply) {
    ReadReply(reply);
    // The battle may have ended meanwhile: then there is nothing to bat for.
    const bool isOver = m_SelectData->isAggregate || !m_SelectData->isOpen;
    // isOver doubles as bChangeState. While the battle goes on, the map isn't opened anew and the
    // area stays, so the batting dialog can follow directly. If it is over, the whole screen
    // changes.
    RunAfterJsonLoad(isOver);
    if (!isOver) ShowToBattingDialog();
}

void BrixaSeries_TopScene::ErrorRequestEnegy() {
    LeaveFor(UrlListEnum::NEWS_TOP);
}

// Rankings

void BrixaSeries_TopScene::OnClickRanking() {
    StartRoutine(OpenRanking());
}

Routine BrixaSeries_TopScene::OpenRanking() {
    // The screen stays covered until the reply has been read and the list is filled.
    co_await CoverScreen();
    const JSONElement reply =
        co_await Ask<DBRequestBrixaSeriesRanking>(0).WithSign().OrElse(OnRecieveError);
    m_RankingData_new.Deserialize(reply, true);
    m_Ranking_new->Show(m_RankingData_new, *this);
    UncoverScreen();
    m_TopUI->Hide();
    // A battle that is just being announced goes on behind the rankings: its end brings the news.
    if (!m_SelectData->isOpen) m_GameInfoUI->Owner().SetActive(false);
    m_HeaderFooter->Owner().SetActive(false);
}

void BrixaSeries_TopScene::BackFromRanking() {
    StartRoutine(TurnPage([this] {
        m_Ranking_new->Hide();
        // Mirrors OpenRanking: during a battle the map panel returns, otherwise the information
        // panel that was switched off there.
        if (m_SelectData->isOpen) {
            m_TopUI->Show();
        } else {
            m_GameInfoUI->Owner().SetActive(true);
        }
        m_HeaderFooter->Owner().SetActive(true);
        // Starts the comments again, going on from the index reached before.
        ShowComment();
    }));
}

}  // namespace game
