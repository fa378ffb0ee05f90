/*
 * Runs a visit to the batting center: it reads the top data and then moves between the entrance,
 * the machine selection and the card training, with the ranking beside them. These three screens
 * share m_bcSelectData, so a reply read into it reaches them all, though they still have to be
 * redrawn. Control goes from onEnterScene through ReadTop to GameStartFadeCallback, and from there
 * each move goes through ChangeSituation. OnFrame only watches for the end of the limited mission.
 */
#include "game/events/battingcenter/BattingCenter_TopScene.h"

#include "game/app/BrokenOffPlays.h"
#include "game/app/Common.h"
#include "game/app/PerVisit.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/events/battingcenter/BattingCenterEnergyDialogs.h"
#include "game/events/battingcenter/BattingCenterTreasureDialogs.h"
#include "game/events/battingcenter/DBRequestBattingCenter.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EnergyRecovery.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(BattingCenter_TopScene)

using SITUATION = BattingCenter_TopScene::BATTING_CENTER_SITUATION;

namespace {
const PerVisit s_perVisit{BattingCenter::BattingCenterSelectData::IsJumpEntrance};
}

// The visit

void BattingCenter_TopScene::OnBegin() {
    LoadAtlas(m_BattingCenterAtlas, AssetBundleId::BATTING_CENTER2016, "BattingCenter");
    LoadAtlas(m_matchupRAAtlas, AssetBundleId::MATCHUP2016, "MatchupRA");
}

void BattingCenter_TopScene::onEnterScene() {
    StartRoutine(ReadTop());
}

void BattingCenter_TopScene::onLeaveScene() {
    UnloadAtlas(m_BattingCenterAtlas);
    UnloadAtlas(m_matchupRAAtlas);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

Routine BattingCenter_TopScene::ReadTop() {
    const JSONElement reply = co_await Ask<DBRequestBattingCenterTop>().OrElse(&OnRecieveError);
    // A new object for each read, so the screens need the Setup calls below to get hold of it.
    // Later replies are read into this same object.
    m_bcSelectData = std::make_shared<Data>(reply);
    SceneManager::I()->KeepScene(NextChange());
    m_BattingCenterEntranceUI->Setup(m_bcSelectData, *this);
    m_BattingCenterSelectUI->Setup(m_bcSelectData, *this);
    if (m_bcSelectData->story) {
        co_await PlayStory(m_bcSelectData->story->stageId);
    } else {
        const Answer<> uncovered;
        notifyEndPrepareScene(uncovered);
        // The start has to wait for this answer, or the first screen would begin its entry too
        // early. With a story, the wait is for the story instead.
        co_await uncovered;
    }
    StartRoutine(GameStartFadeCallback());
}

// Gives the time of the next change, or 0 if none is known. While open, with 600 seconds left,
// that is now + 600. While closed, today's date is put before storeOpenTime and the whole is
// parsed as local time; a text that can't be parsed gives 0.
int64_t BattingCenter_TopScene::NextChange() const {
    const Data::EventInfo& event = m_bcSelectData->eventInfo;
    const int64_t now = Date::Now();
    if (!event.inEventSession) return 0;
    if (event.isOpen) return event.restSeconds > 0 ? now + event.restSeconds : 0;
    const auto opening = Date::Parse(Date::Local(now).Format("yyyy/MM/dd ") + event.storeOpenTime);
    return opening ? opening->FromLocal() : 0;
}

bool BattingCenter_TopScene::GrowsOld() const {
    const bool isRanking = m_battingCenterRankingUI->Owner().Active();
    return m_CurrentSituation != SITUATION::RA && !isRanking && !HasNewRA();
}

Routine BattingCenter_TopScene::GameStartFadeCallback() {
    const bool isRunning = m_bcSelectData->eventInfo.inEventSession;
    // The exchange comes first in the condition, so the wish to jump is used up even when no event
    // is running and the entrance is shown instead.
    const bool isChoice = std::exchange(Data::IsJumpEntrance, false) && isRunning;
    if (isChoice) {
        // Change doesn't cover the screen when it comes from MAX, so it is done here. ShowSelect
        // uncovers it again.
        const Answer<> covered;
        FadeOut(covered);
        co_await covered;
    }
    ChangeSituation(isChoice ? SITUATION::SELECT : SITUATION::ENTRANCE);
    ResumePlay();
}

bool BattingCenter_TopScene::ResumePlay() {
    const Data::EventInfo& event = m_bcSelectData->eventInfo;
    // TryToResume is reached only if there is a play to take up and the event is running. The
    // result is kept because HasNewRA holds back the new card while it is true.
    m_isResuming = m_bcSelectData->retryInfo && event.inEventSession &&
                   World::Get<BrokenOffPlays>().TryToResume(SceneType::BATTINGCENTER_BATTING_2016,
                                                            !event.isOpen);
    if (m_isResuming) StartRoutine(TellAndResume());
    return m_isResuming;
}

Routine BattingCenter_TopScene::TellAndResume() {
    co_await Tell("バッティング再開",
                  "前回のバッティングが中断されています。\nバッティングを再開します。");
    // Can be read without a check, as ResumePlay starts this routine only when retryInfo is there.
    const Data::RetryInfo& retry = *m_bcSelectData->retryInfo;
    GotoBattingCenterBattingScene(retry.machineLevel, retry.difficulty);
}

void BattingCenter_TopScene::GotoBattingCenterBattingScene(int machineIndex, int difficulty) {
    // A scene that is already ending must not open another one.
    if (SceneManager::I()->IsSceneOver()) return;
    Data::MachineIndex = machineIndex;
    Data::Difficulity = difficulty;
    // Remembers which machines were open before the play. The list is static and so outlives this
    // scene; ShowSelect hands it to ReleaseMachine on the way back.
    s_PreMachineReleasedList.emplace();
    for (const auto& machine : m_bcSelectData->battingMachineDatas) {
        s_PreMachineReleasedList->push_back(machine.released);
    }
    OpenScene(SceneType::BATTINGCENTER_BATTING_2016);
}

void BattingCenter_TopScene::ChangeScene(UrlListEnum page) {
    // Going to another page drops the remembered list, so that a later selection screen doesn't
    // start from an outdated state.
    s_PreMachineReleasedList.reset();
    OpenPage(Common::Url(page));
}

void BattingCenter_TopScene::OnRecieveError() {
    s_PreMachineReleasedList.reset();
    LeaveForNewsPage();
}

// From screen to screen

void BattingCenter_TopScene::FadeOut(Action onComplete) {
    // The scene fades out because a white cover in front of it fades in; FadeIn below takes that
    // cover away.
    GUIOverlayManager::I()->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::WHITE,
                                              std::move(onComplete));
}

void BattingCenter_TopScene::FadeIn(Action onComplete) {
    const auto& overlay = GUIOverlayManager::I();
    // Without a cover nothing happens and onComplete isn't called, so whatever hangs on it, such
    // as the tutorials in ShowSelect, is left out too.
    if (overlay->IsFrontFadeIn()) overlay->FrontScreenFadeOut(std::move(onComplete));
}

void BattingCenter_TopScene::ChangeSituation(BATTING_CENTER_SITUATION situation) {
    // A request made during a change is dropped, not queued.
    if (m_bChangeState || situation == m_CurrentSituation) return;
    StartRoutine(Change(situation));
}

Routine BattingCenter_TopScene::Change(BATTING_CENTER_SITUATION to) {
    m_bChangeState = true;
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    // The new situation counts from here on, although the old screen is still visible until the
    // cover is complete. GrowsOld therefore already judges by the target.
    const SITUATION from = std::exchange(m_CurrentSituation, to);
    if (from == SITUATION::ENTRANCE && to == SITUATION::SELECT) {
        const Answer<> gone;
        m_BattingCenterEntranceUI->PlayHide(gone);
        co_await gone;
    }
    // Coming from MAX there is no old screen to cover.
    if (from != SITUATION::MAX) {
        const Answer<> covered;
        FadeOut(covered);
        co_await covered;
    }
    // The old screen goes and the new one comes only behind the cover, so the swap itself isn't
    // seen.
    if (from == SITUATION::ENTRANCE) m_BattingCenterEntranceUI->Hide();
    if (from == SITUATION::SELECT) m_BattingCenterSelectUI->Hide();
    if (from == SITUATION::RA) m_RAUI->Hide();
    if (to == SITUATION::ENTRANCE) ShowEntrance();
    if (to == SITUATION::SELECT) co_await ShowSelect();
    if (to == SITUATION::RA) co_await ShowRA();
    touches.LetGo();
    m_bChangeState = false;
}

void BattingCenter_TopScene::ShowEntrance() {
    SoundCalls::PlayBGMById("223-06", 1);
    // The footer and the new card wait until the entrance has finished showing. The card is
    // announced after the tutorial, through its callback.
    m_BattingCenterEntranceUI->Show([this] {
        GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, true);
        if (!HasNewRA()) return;
        UtilTutorial::ShowTutorial(TutorialIds::BATTINGCENTER2016_TOP_1,
                                   Bind(this, &BattingCenter_TopScene::AnnounceRA));
    });
}

Routine BattingCenter_TopScene::ShowSelect() {
    SoundCalls::PlayBGMById("223-06", 1);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    if (m_BattingCenterSelectUI->Show()) co_await Seconds(0.5f);
    // The exchange empties the list, so the release is shown once and not at each return to this
    // screen.
    if (const auto released = std::exchange(s_PreMachineReleasedList, std::nullopt)) {
        m_BattingCenterSelectUI->ReleaseMachine(*released);
    }
    FadeIn([] {
        UtilTutorial::ShowTutorialQueue({TutorialIds::BATTINGCENTER2016_MACHINE_SELECT_1,
                                         TutorialIds::BATTINGCENTER2016_TREASURE_TARGET});
    });
}

Routine BattingCenter_TopScene::ShowRA() {
    SoundCalls::PlayBGMById("ra_top2016", 1);
    // The training data is requested at the first showing only. After that RefreshDataFromRA keeps
    // it up to date with each purchase.
    const bool isFirst = std::exchange(m_bRAFirstShow, false);
    if (isFirst) {
        const JSONElement reply =
            co_await Ask<DBRequestBattingCenterRA>().WithSign().OrElse(&OnRecieveError);
        // Read into the shared object, so the other screens keep their hold on it. Setup has to
        // follow, as it draws from what was just read.
        m_bcSelectData->Deserialize(reply);
        m_RAUI->Setup(m_bcSelectData, *this);
    }
    m_RAUI->Show();
    FadeIn([isFirst] {
        if (isFirst) UtilTutorial::ShowTutorial(TutorialIds::BATTINGCENTER2016_HELP_SKILL_1);
    });
}

/// There is none while an interrupted play goes on: the next visit announces the card.
bool BattingCenter_TopScene::HasNewRA() const {
    if (!m_bcSelectData || !m_bcSelectData->RAData) return false;
    // The server's flag may stay set for the whole visit; m_isRAAnnounced keeps the card from
    // being announced at each return to the entrance.
    return m_bcSelectData->myData.showRaGetDialogFlag && !m_isRAAnnounced && !m_isResuming;
}

void BattingCenter_TopScene::AnnounceRA() {
    m_isRAAnnounced = true;
    const BattingCenter::RA_PlayerData& card = *m_bcSelectData->RAData;
    ShowGain("育成RA選手を獲得",
             card.member->Params.Name + "を獲得。\nダグアウト「選手管理」に加わりました。",
             {UtilSystem::GetThumbURI(*card.member, card.PhotoVersion)});
}

// What changes meanwhile

void BattingCenter_TopScene::OnFrame() {
    if (!m_bcSelectData) return;
    const Data::LimitMission& mission = m_bcSelectData->limitMission;
    // EndLimitMission clears isRunning, so it runs once for a mission although this check is made
    // in each frame.
    if (mission.isRunning && mission.RestNow() < 1) EndLimitMission();
}

void BattingCenter_TopScene::EndLimitMission() {
    Data::LimitMission& mission = m_bcSelectData->limitMission;
    mission.isRunning = false;
    mission.machineLevel = mission.difficulty = -1;
    mission.startTime.clear();  // the server hasn't told of a next one
    m_BattingCenterEntranceUI->LimitMissionSetup();
    // The selection is redrawn only while the event is running, as in RedrawAll.
    if (m_bcSelectData->eventInfo.inEventSession) m_BattingCenterSelectUI->Redraw();
    m_RAUI->LimitMissionSetup();
}

void BattingCenter_TopScene::RedrawAll() {
    m_BattingCenterEntranceUI->Setup(m_bcSelectData, *this);
    if (m_bcSelectData->eventInfo.inEventSession) m_BattingCenterSelectUI->Redraw();
}

void BattingCenter_TopScene::RefreshDataFromRA(const JSONElement& reply) {
    m_bcSelectData->Deserialize(reply);
    if (reply.ContainsKey("afterStar")) {
        // Applied after Deserialize so that this count wins over one read there, and before Setup,
        // which prints it.
        m_bcSelectData->myData.starCount = reply.getValueInt("afterStar");
    }
    m_RAUI->Setup(m_bcSelectData, *this);
    RedrawAll();
}

// Dialogs

void BattingCenter_TopScene::ShowCommonPopup(const std::string& title, const std::string& text) {
    Tell(title, text);
}

void BattingCenter_TopScene::ShowTreasureLineupDialog(
    const std::vector<BattingCenter::TreasureItem>& treasure) {
    Dialog<BattingCenterTreasureLineupDialog>()->Show(treasure, nullptr);
}

bool BattingCenter_TopScene::ReadPurchase(const JSONElement& reply) {
    // An empty reply and one without a true result are treated alike: the player is told, the
    // shared data stays as it was, and the caller has to stop.
    if (!reply || !reply.getValueBool("result")) {
        ShowCommonPopup("通信エラー",
                        "[ff0000]エラーが発生しました。\n時間を置いてから再度お試しください[-]");
        return false;
    }
    m_bcSelectData->Deserialize(reply);
    return true;
}

Routine BattingCenter_TopScene::Release(int machineLevel) {
    const JSONElement reply =
        co_await Ask<DBRequestBattingCenterReleaseMachine>(machineLevel).IfLost(&OnRecieveError);
    if (!ReadPurchase(reply)) co_return;
    // Set by hand, so that RedrawAll shows the machine as open whatever the reply said about it.
    // The level has to exist in the list, as at() throws otherwise.
    m_bcSelectData->battingMachineDatas.at(machineLevel).released = true;
    RedrawAll();
    ShowCommonPopup("マシーン解放", "マシーンを解放しました。");
}

Routine BattingCenter_TopScene::RecoverEnergy() {
    using ITEM = BattingCenter::ENERGY_RECOVERY_ITEM;
    EnergyRecovery recovery =
        EnergyRecovery::With<BattingCenterEnergyRecoverDialog, BattingCenterEnergyRecoverDialog2>();
    recovery.rules = BattingCenterEnergyRecoverDialog::Rules();
    // Given as a function, so the stock is read from the current data at each call instead of
    // being fixed when the dialog opens.
    recovery.stock = [this] { return EnergyStock::Of(m_bcSelectData->myData); };
    co_await recovery.Ask();
    if (recovery.isFull) {
        ShowCommonPopup("エナジー回復", "エナジーは最大です。\nバッティングをプレイしましょう！");
    }
    const ITEM item = BattingCenterEnergyRecoverDialog::ItemOf(recovery.way);
    // The dialogs may have been open for a while: if nothing was chosen or the scene has ended
    // meanwhile, no request is sent and nothing is used up.
    if (item == ITEM::NONE || SceneManager::I()->IsSceneOver()) co_return;

    const JSONElement reply =
        co_await Ask<DBRequestBattingCenterEnergyRecovery>(static_cast<int>(item), recovery.count)
            .IfLost(&OnRecieveError);
    if (!ReadPurchase(reply)) co_return;
    m_bcSelectData->myData.Deserialize(reply);  // the cans stand beside "myData"
    ShowCommonPopup("エナジー回復", "エナジーが回復しました。");
}

// Rankings

Routine BattingCenter_TopScene::OpenRanking() {
    co_await CoverScreen();
    // Asked for at each opening, so the ranking is never older than that. It has its own data and
    // leaves m_bcSelectData alone.
    m_RankingData.Deserialize(
        co_await Ask<DBRequestBattingCenterRanking>().WithSign().OrElse(&OnRecieveError));
    m_BattingCenterEntranceUI->Hide();
    // The ranking is no situation of its own and m_CurrentSituation stays as it is, which is why
    // GrowsOld asks for it separately.
    m_battingCenterRankingUI->Show(m_RankingData, *this);
    UncoverScreen();
}

void BattingCenter_TopScene::BackFromRanking() {
    StartRoutine(TurnPage([this] {
        m_battingCenterRankingUI->Hide();
        // Shown directly, because ChangeSituation ignores a move to the situation that is already
        // current. With nullptr the steps that ShowEntrance hangs on the end, footer and card,
        // aren't repeated.
        m_BattingCenterEntranceUI->Show(nullptr);
    }));
}

}  // namespace game
