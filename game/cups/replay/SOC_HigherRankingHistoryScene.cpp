/*
 * Shows the winners of a past cup and leads from there to other classes, other cups and replays.
 * Data comes in through Load, which asks with the stored cup and a class, replaces m_Data and
 * redraws the top view. ChooseSchedule waits for the dialog and then loads the same class of the
 * chosen cup; StartReplay takes its match from the m_Data loaded last.
 */
#include "game/cups/replay/SOC_HigherRankingHistoryScene.h"

#include "game/app/SoundCalls.h"
#include "game/cups/replay/RegularTournament_ReplayRoot.h"
#include "game/cups/soc/CupPages.h"
#include "game/data/UtilJSON.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SOC_HigherRankingHistoryScene)
COMPONENT(SOC_HigherRankingHistoryPastScheduleDialog)

using namespace SOC_HigherRankingHistoryData;

void SOC_HigherRankingHistoryScene::OnWake() {
    m_AtlasManager.LoadAtlas();
    AssetBundleManager::order()->LoadTexture(m_BG, AssetBundleId::SOC, "mach_set", nullptr);
}

void SOC_HigherRankingHistoryScene::OnEnable() {
    World::Get<SceneGestures>().onSwipeEnd.Add(this, &SOC_HigherRankingHistoryScene::OnSwipeEnd);
}

void SOC_HigherRankingHistoryScene::OnDisable() {
    World::Get<SceneGestures>().onSwipeEnd.Remove(this);
}

void SOC_HigherRankingHistoryScene::onEnterScene() {
    StartRoutine(Open());
}

Routine SOC_HigherRankingHistoryScene::Open() {
    // The class is left to the server, and so is the cup while none has been chosen. The scene
    // reports itself prepared once the view is filled.
    co_await Load(-1);
    notifyEndPrepareScene();
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::MATCHUP, nullptr);
    SoundCalls::PlayBGMById("soc_top", 1);
}

void SOC_HigherRankingHistoryScene::onLeaveScene() {
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

Routine SOC_HigherRankingHistoryScene::Load(int classId) {
    const JSONElement reply =
        co_await Ask<DBRequestSOCWinners>(m_CurrentScheduleId, classId).OrElse(LeaveForNews);
    m_Data = Winners_Data::Deserialize(reply);
    m_TopUI->Show(m_Data);
}

void SOC_HigherRankingHistoryScene::OnSwipeEnd(const Swipe& swipe) {
    // The replay is added over this scene, which keeps listening, so a swipe there would page the
    // winners behind it.
    const bool isFree =
        !GUIOverlayManager::I()->IsActiveBlockTouch() && !RegularTournament_ReplayRoot::IsShown();
    if (!isFree || !CupPages::IsPaging(swipe)) return;
    // IsPaging has ruled out short swipes, so x isn't 0 here: 160 goes back a class, -160 goes on,
    // 150 has done nothing.
    if (swipe.Direction().x > 0) {
        m_TopUI->ShowPrevRank();
    } else {
        m_TopUI->ShowNextRank();
    }
}

Routine SOC_HigherRankingHistoryScene::ChooseSchedule() {
    const JSONElement reply = co_await Ask<DBRequestSOCPastSchedule>().OrElse(LeaveForNews);
    const auto list = UtilJSON::DeserializeMembers<PastSchedule>(reply, "list");
    const Answer<int> chosen;
    Dialog<SOC_HigherRankingHistoryPastScheduleDialog>()->Show(list, chosen);
    const int place = co_await chosen;
    if (place < 0) co_return;
    // Stored before the request, which reads it; later changes of class stay within this cup too.
    m_CurrentScheduleId = list[place].id;
    co_await DBRequestWinners(m_TopUI->GetCurrentTournamentClass());
}

void SOC_HigherRankingHistoryScene::StartReplay(int matchNum) {
    if (m_Data.lstBattleData.empty()) return;
    const SOCTop_Data::Battle& final = m_Data.lstBattleData.front();
    // Matches count from 1: with three results 3 takes index 2, while 0 and 4 are dropped.
    if (matchNum < 1 || matchNum > static_cast<int>(final.battleResults.size())) return;
    // The match takes its own copy of the battle, so a later Load can replace m_Data during the
    // replay.
    StartRoutine(
        RegularTournament_ReplayRoot::Open({.battleId = final.battleResults[matchNum - 1].id,
                                            .battle = final,
                                            .referrer = DBRequestSOCWinners::REPLAY_REFERRER,
                                            .showWin = true,
                                            .title = m_Data.schedule.matchName,
                                            .date = final.MonthDay()}));
}

// Past cups

void SOC_HigherRankingHistoryPastScheduleDialog::Show(const std::vector<PastSchedule>& list,
                                                      CloseCallback closeCallback) {
    m_cCloseCallback = std::move(closeCallback);
    m_list = list;
    m_TournamentList->Show(list, [](Node& row, const PastSchedule& cup) {
        row.Find("Title")->Get<Label>()->SetText(cup.nm);
        row.Find("Detail")->Get<Label>()->SetText(cup.isCancelled ? cup.dt + "　中止" : cup.dt);
        ShowEnabled(row, !cup.isCancelled);
    });
    m_bAutoScreenFade = true;
    PlayInAnimation(nullptr);
}

void SOC_HigherRankingHistoryPastScheduleDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    // A cancelled cup stays in the list but can't be chosen; the dialog remains open. A place
    // beyond the list makes at() throw.
    if (m_list.at(nNum).isCancelled) return;
    GuiSoundHelper::PlayOKSound();
    m_nSelectNo = nNum;
    PlayOutAnimation(nullptr);
}

void SOC_HigherRankingHistoryPastScheduleDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
