/*
 * Runs the raid's top screen from entering to leaving. A reply of the server is read into m_Data,
 * and SetupTopUI derives from it the background, the panel, the music and the news, unless an open
 * attack is resumed first. Whatever waits for a reply, a dialog or a story is a Routine that goes
 * on after each co_await. The panels share m_Data and call back into the scene for requests and
 * changes of scene. History and rankings come from scenes added on first use; they take the place
 * of the top through HideTop, and ShowTop brings it back.
 */
#include "game/events/raid/RaidTopScene.h"

#include "game/app/BrokenOffPlays.h"
#include "game/app/CommonLog.h"
#include "game/app/PerVisit.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/cards/data/MemberParam.h"
#include "game/data/UtilJSON.h"
#include "game/events/raid/DBRequestRaid.h"
#include "game/events/raid/RaidData.h"
#include "game/events/raid/RaidNoticeDialogs.h"
#include "game/events/raid/RaidSOSListUI.h"
#include "game/events/raid/RaidTopEnergyDialogs.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EnergyRecovery.h"
#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

COMPONENT(RaidTopScene)

using Raid::RAIDSTATE;

namespace {

const PerVisit s_perVisit{Raid::RaidTopData::isMatchupEncount};

// Hands the Answer on without waiting, so the caller has to co_await it to hold back the next
// piece of news.
Answer<> ShowItems(const Raid::Notice& notice) {
    const std::vector pictures{notice.image};
    return ShowGain(notice.title, notice.text, pictures);
}

}  // namespace

// The visit

void RaidTopScene::OnBegin() {
    // Balanced by UnloadAtlas in onLeaveScene.
    LoadAtlas(m_AtlasRaidTop, AssetBundleId::RAID2016, "Raid");
}

void RaidTopScene::onEnterScene() {
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    // The exchange reads the request for a search and clears it in one step, so the next visit
    // boots normally unless the flag is set again. Here the scene reports itself ready at once, as
    // Encount brings its own cover; Boot reports only after the reply.
    if (std::exchange(Raid::RaidTopData::isMatchupEncount, false)) {
        StartRoutine(Encount(0, false));
        notifyEndPrepareScene();
    } else {
        StartRoutine(Boot());
    }
}

void RaidTopScene::onLeaveScene() {
    UnloadAtlas(m_AtlasRaidTop);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

Routine RaidTopScene::Boot() {
    const JSONElement reply = co_await Ask<DBRequesRaidTop>().OrElse(LeaveForNews);
    m_Data->Deserialize(reply);
    // First: until then the scene manager takes no change of scene. A story uncovers it itself.
    if (!m_Data->stageId || m_Data->GetTopState() == RAIDSTATE::BATTING) notifyEndPrepareScene();
    SetupTopUI();
    // GrowsOld stays false as long as this overlay is active.
    m_RaidEncount->Hide();
}

/// Looks for a boss, under a cover that stays until the top shows what has come of it.
Routine RaidTopScene::Encount(int64_t inviteId, bool isRush) {
    m_RaidEncount->Init();
    // The inviteId is 0 for a search of the player's own and otherwise that of the call for help
    // he chose.
    const JSONElement found =
        co_await Ask<DBRequestRaidEncount>(inviteId, isRush, false).OrElse(LeaveForNews);
    const auto boss = UtilJSON::Deserialize<Raid::RaidEncount>(found);
    // When no boss is found, the routine goes straight on to the request for the top, which then
    // shows the state without one.
    if (boss.isEncount) {
        SoundCalls::StopAll();
        const Answer<> seen;
        m_RaidEncount->Show(boss.playerImgPath, boss.captionImgPath, seen);
        co_await seen;
    }
    // A new object instead of a second Deserialize into the old one, so nothing of the previous
    // state is left over. A routine that still holds the old shared_ptr, such as TellNews, keeps
    // reading consistent data.
    m_Data = std::make_shared<Raid::RaidTopData>();
    const JSONElement reply = co_await Ask<DBRequesRaidTop>().OrElse(LeaveForNews);
    CallbackRaidTopRequest(reply);
    m_RaidEncount->Hide();
}

void RaidTopScene::CallbackRaidTopRequest(const JSONElement& reply) {
    m_Data->Deserialize(reply);
    SetupTopUI();
}

bool RaidTopScene::ResumeAttack(bool isOver) {
    // The order of the operands matters: TryToResume is called only if the data has an open
    // attack. Without one the result is false and the caller sets up the top as usual.
    const bool isResumed = m_Data->HasOpenAttack() && World::Get<BrokenOffPlays>().TryToResume(
                                                          SceneType::RAID_BATTING_2016, isOver);
    if (isResumed) {
        SceneManager::I()->changeSceneToGame(SceneType::RAID_BATTING_2016, false,
                                             ScreenAnimation::Type::BLACK_SHUTTER);
    }
    return isResumed;
}

void RaidTopScene::SetupTopUI() {
    // A boss without a usable end time gets 0, which the lines below treat as "no end" and not as
    // a moment long past.
    const int64_t end = UtilRaid::MomentOf(m_Data->boss.expireAt).value_or(0);
    // The server keeps such a boss for as long as the attack is open.
    const bool isOver = m_Data->HasOpenAttack() && end != 0 && end <= Date::Now();
    const bool isAttacking = ResumeAttack(isOver);
    // Also true when there was no open attack at all, since ResumeAttack returns false for that,
    // too.
    m_Data->isAttackLeftOut = !isAttacking;
    const bool hasBoss = m_Data->GetTopState() == RAIDSTATE::IN_BATTLE;
    // The end is passed on only for a boss in battle whose time isn't over; in all other cases it
    // is 0.
    SceneManager::I()->KeepScene(hasBoss && !isOver ? end : 0);
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::MATCHUP, nullptr);
    ShowBackground();
    // Clears what an earlier setup has shown, as this method runs again after each Encount. It
    // comes before the return below, so no panel stays visible while the scene changes to the
    // attack.
    HideStatePanels();
    if (isAttacking) return;  // neither music nor news before it has ended
    m_RaidTopUI->Setup(m_Data, *this);
    m_RaidTopUI->Show();
    // The closed and the running panel are filled here whatever the state is, so ShowStatePanel
    // merely has to switch one on. The battle panel gets its data when it is shown.
    m_RaidTopClosedUI->Setup(*m_Data);
    m_RaidTopRunningUI->Setup(*m_Data, Bind(this, &RaidTopScene::DBRequestSOSList),
                              Bind(this, &RaidTopScene::ChangeMatchupScene), *this);
    ShowStatePanel();
    // A story comes before music and news; ShowOPED starts both itself once it has ended. Starting
    // them here as well would play them over the story.
    if (m_Data->stageId != 0) {
        StartRoutine(ShowOPED(m_Data->stageId));
    } else {
        StartBGM();
        ShowCheckGameStart();
    }
}

void RaidTopScene::ShowBackground() {
    AssetBundleManager::order()->LoadTexture(m_RaidBG, AssetBundleId::RAID2016, BackgroundName(),
                                             nullptr);
    const int rank = m_Data->boss.m_BossRarityRank;
    if (m_Data->GetTopState() != RAIDSTATE::IN_BATTLE || rank < MemberParam::RARITY_RANK_HRC) {
        return;
    }
    // Exactly the effect of the boss's own rank is switched on: for RARITY_RANK_FAL, the FAL
    // effect is active and the other two are not. The effects are optional references, hence the
    // check for null.
    const auto show = [rank](const Ref<Node>& effect, int wanted) {
        if (effect) effect->SetActive(rank == wanted);
    };
    show(m_RaidHRCBGEffect, MemberParam::RARITY_RANK_HRC);
    show(m_RaidFALBGEffect, MemberParam::RARITY_RANK_FAL);
    show(m_RaidTRIBGEffect, MemberParam::RARITY_RANK_TRI);
}

std::string RaidTopScene::BackgroundName() const {
    const Raid::Boss& boss = m_Data->boss;
    const RAIDSTATE state = m_Data->GetTopState();
    const auto& rush = m_Data->starRush;
    // A rush decides first: either the boss belongs to one and isn't being totalled yet, or the
    // player has no boss while a rush is open. The rank of the boss doesn't matter then.
    if ((boss.IsStarRush() && !boss.IsTotaling()) ||
        (state == RAIDSTATE::RUNNING && rush && rush->IsOpen())) {
        // With rush data the zone is taken from the top data; without it, only the boss can tell
        // whether he belongs to one.
        if (rush) return m_Data->isGloriousZone ? "bg_gzone" : "bg_ex2";
        return boss.isGloriousZone ? "bg_gzone" : "bg";
    }
    if (state != RAIDSTATE::IN_BATTLE || !boss.IsDiamondAce()) return "bg";
    const int rank = boss.m_BossRarityRank;
    // The range has to be tested before the single ranks. Of the ranks below VNG, only GLR and DIA
    // have a picture of their own; any other gets the plain "bg".
    if (rank >= MemberParam::RARITY_RANK_VNG) return "bg_special";
    if (rank == MemberParam::RARITY_RANK_GLR) return "bg_glr";
    return rank == MemberParam::RARITY_RANK_DIA ? "bg_diamond" : "bg";
}

Routine RaidTopScene::ShowOPED(int stageId) {
    const Action hide = [this] { HideTop(); };  // not the whole tree: its camera shows the story
    co_await PlayStory(stageId, hide);
    // The story's action had hidden header and panels. They must be back before the news, whose
    // dialogs belong on top of them.
    ShowTop();
    StartBGM();
    ShowCheckGameStart();
}

void RaidTopScene::StartBGM() {
    const bool isInBattle = m_Data->GetTopState() == RAIDSTATE::IN_BATTLE;
    SoundCalls::PlayBGMById(isInBattle ? "392-20" : "bgm_pennant_2", 1);
}

void RaidTopScene::HideStatePanels() {
    m_RaidTopClosedUI->Hide();
    m_RaidTopRunningUI->Hide();
    m_RaidTopInBattleUI->Hide();
}

void RaidTopScene::ShowStatePanel() {
    switch (m_Data->GetTopState()) {
        case RAIDSTATE::SLEEPING_OR_FINISHED:
            return m_RaidTopClosedUI->Show();
        case RAIDSTATE::RUNNING:
            return m_RaidTopRunningUI->Show();
        case RAIDSTATE::IN_BATTLE:
            return m_RaidTopInBattleUI->Show(m_Data, *this);
        // An attack in progress has no panel: only the header and the background remain.
        case RAIDSTATE::BATTING:
            return;
    }
}

void RaidTopScene::ShowTop() {
    m_RaidTopUI->Show();
    // All panels go first, so at most one is visible even if the state has changed since the last
    // time.
    HideStatePanels();
    ShowStatePanel();
}

void RaidTopScene::HideTop() {
    m_RaidTopUI->Hide();
    HideStatePanels();
}

// What the reply has to tell, one after the other

void RaidTopScene::ShowCheckGameStart() {
    // Stopping the routine by its name keeps two of them from opening dialogs at once. The new one
    // doesn't repeat what was begun, because the flags are set before each dialog opens.
    StopRoutines("TellNews");
    StartRoutine(TellNews(), "TellNews");
}

Routine RaidTopScene::TellNews() {
    using Raid::Notices;
    // An own reference: Encount may replace m_Data while a dialog is open, and the rest of the
    // news must still come from the reply it began with.
    const std::shared_ptr<Raid::RaidTopData> data = m_Data;
    // True once per flag, which it sets at the same time. It stands last in each condition so that
    // a flag is used up only by real news: with lastAttack 0, m_bShowLastAttack stays false, and a
    // later reply with 500 is still told.
    const auto isNew = [](bool& told) { return !std::exchange(told, true); };
    co_await ShowTutorials();
    if (data->lastAttack > 0 && isNew(m_bShowLastAttack)) co_await ShowLastAttack();
    if (!data->pointIncentive.empty() && isNew(m_bShowPtIncentive)) {
        const Raid::Notice notice = Notices::PointRewards(data->pointIncentive);
        co_await ShowItems(notice);
    }
    if (data->boss.IsTotaling() && isNew(m_bShowTotaling)) {
        const Answer<int> read;
        Dialog<RaidTopTotalingDialog>()->Show(*data, read);
        co_await read;
    }
    if (data->fixedRanking > 0 && isNew(m_bShowRanking)) {
        // Three outcomes for a fixed rank: rewards with a notice are shown, rewards that yield no
        // notice are passed over, and without rewards the player is encouraged for next time.
        if (data->rankingIncentives) {
            const auto notice = Notices::FinalRanking("個人ランキング入賞", data->fixedRanking,
                                                      *data->rankingIncentives);
            if (notice) co_await ShowItems(*notice);
        } else {
            co_await Tell("", "次回は上位に入賞して\n豪華報酬を手に入れよう！");
        }
    }
    if (!data->guildRankingIncentives.empty() && isNew(m_bShowGuildRanking)) {
        const auto notice = Notices::FinalRanking("リーグランキング入賞", data->guildRanking,
                                                  data->guildRankingIncentives);
        co_await ShowItems(*notice);
    }
    if (data->achieveIncentives && data->achieveInfo && isNew(m_bShowAchieveDialog)) {
        const Raid::Notice notice =
            Notices::Achievement(*data->achieveInfo, *data->achieveIncentives);
        co_await Tell(notice.title, notice.text);
    }
    // The exchange is evaluated last, so the first-time mark is spent only when the animation
    // really starts, and not in another state or outside the zone.
    if (data->GetTopState() == RAIDSTATE::RUNNING && data->isGloriousZone &&
        std::exchange(data->isFirstGloriousZone, false)) {
        m_RaidGLR_ZONE->StartAnimation();
    } else {
        // ReloadScene does nothing until this is set, which keeps a reload from cutting into the
        // first round of news.
        m_bShowGameStartAll = true;
    }
}

/// Those that the player hasn't read yet.
Routine RaidTopScene::ShowTutorials() {
    // Read once, before any tutorial is waited for. The states exclude each other: RUNNING can
    // give two tutorials, the general one before that of the rush, IN_BATTLE gives one, and the
    // others none.
    const RAIDSTATE state = m_Data->GetTopState();
    const bool isRush = m_Data->starRush && m_Data->starRush->IsOpen();
    if (state == RAIDSTATE::RUNNING) co_await Explain(TutorialIds::RAID_TOP_NO_BATTLE);
    if (state == RAIDSTATE::RUNNING && isRush) co_await Explain(TutorialIds::RAID_TOP_STAR_RUSH);
    if (state == RAIDSTATE::IN_BATTLE) co_await Explain(TutorialIds::RAID_TOP_BATTLE_01);
}

Routine RaidTopScene::ShowLastAttack() {
    const Answer<int> chosen;
    Dialog<RaidTopArchPointGetDialog>()->Show(*m_Data, chosen);
    const int selection = co_await chosen;
    // Runs after the dialog has closed, whichever button closed it, so the shaking isn't hidden
    // behind it.
    ShakeChara();
    if (selection != RaidTopArchPointGetDialog::SELECT_RANKING) co_return;

    const JSONElement reply =
        co_await Ask<Raid::DBRequesRaidRecordRanking>(m_Data->boss.id, 0).OrElse(LeaveForNews);
    // A record of its own, independent of m_RecordData, which is filled only when the history
    // opens. One reply serves both calls: first the boss, then his ranking. The record lives until
    // the dialog has been read.
    Raid::RecordDetail detail;
    detail.Deserialize(reply);
    detail.DeserializeRanking(reply);
    const Answer<int> read;
    Dialog<RaidTopRecordRankingDialog>()->Show(m_Data->user, detail, read);
    co_await read;
}

void RaidTopScene::ShakeChara() {
    if (m_Data->GetTopState() == RAIDSTATE::IN_BATTLE) m_RaidTopInBattleUI->ShakeCharaPosition();
}

// A boss

void RaidTopScene::ChangeMatchupScene() {
    // No rush data leads to the ordinary matchup. An open rush searches right here, without a
    // change of scene. Data of a rush that is no longer open means it ended while the screen was
    // showing, so the player is told before he is sent to the matchup.
    const auto& rush = m_Data->starRush;
    if (!rush) {
        OpenScene(SceneType::MATCHUP_2016);
    } else if (rush->IsOpen()) {
        StartRoutine(Encount(0, true));
    } else {
        StartRoutine(ShowEndOfRush());
    }
}

Routine RaidTopScene::ShowEndOfRush() {
    co_await Tell("EX RUSHは終了しました",
                  "EX RUSHは終了しました。\nマッチアップで強敵投手を探しましょう!!");
    OpenScene(SceneType::MATCHUP_2016);
}

/// Other players' calls for help: the chosen one's boss is the player's, too.
Routine RaidTopScene::AnswerSOS() {
    const JSONElement reply = co_await Ask<DBRequesRaidInviteList>().OrElse(LeaveForNews);
    Raid::RaidInviteList invites;
    invites.Deserialize(reply);
    if (invites.inviteList.empty()) {
        co_await Tell("SOS", "仲間からのSOSはありません");
        // The tap that led here switched the buttons off; without this line they would stay dead
        // after an empty list.
        m_ButtonActionEnable = true;
        co_return;
    }
    const auto list = Dialog<RaidSOSListUI>();
    const Answer<int> chosen;
    list->Setup(invites);
    list->Show(chosen);
    const int selection = co_await chosen;
    // Set before the selection is looked at, so closing the list also gives the buttons back.
    m_ButtonActionEnable = true;
    if (selection == RaidSOSListUI::SELECT_HELP) StartRoutine(Encount(list->InviteId(), false));
}

void RaidTopScene::DBRequestSOS() {
    // A scene that is already being left starts no further request.
    if (!SceneManager::I()->IsSceneOver()) StartRoutine(SendSOS());
}

Routine RaidTopScene::SendSOS() {
    const JSONElement reply = co_await Ask<DBRequesRaidSOS>(m_Data->boss.id).OrElse(LeaveForNews);
    std::string text;
    UtilJSON::GetString(text, "resultText", reply);
    // Not awaited, because nothing follows that would depend on its having been read.
    Tell("SOS", text);
}

void RaidTopScene::ChangeBattingScene(bool bMax) {
    const int energy = m_Data->Energy();
    // Without energy nothing is written and the scene stays. With 3 points, bMax uses all 3,
    // otherwise 1.
    if (energy < 1) return;
    // These static values carry the attack into the next scene, so they have to be set before the
    // change begins.
    Raid::RaidData::useEnergy = bMax ? energy : 1;
    Raid::RaidData::pointReturn = m_Data->nextAttackCountBonus;
    Raid::RaidData::memberBonus = m_Data->nextMemberBonus;
    Raid::RaidData::reStart = false;
    SceneManager::I()->changeSceneToGame(SceneType::RAID_BATTING_2016, false,
                                         ScreenAnimation::Type::BLACK_SHUTTER);
}

// Energy

void RaidTopScene::ShowRecoverDialog() {
    StartRoutine(Recover());
}

Routine RaidTopScene::Recover() {
    EnergyRecovery recovery =
        EnergyRecovery::With<RaidTopEnergyRecoverDialog, RaidTopEnergyRecoverDialog2>();
    // A function instead of a number: the stock is read from m_Data at the time it is asked for.
    recovery.stock = [this] { return RaidTopEnergyRecoverDialog::StockOf(*m_Data); };
    co_await recovery.Ask();
    if (recovery.way == EnergyWay::GREETING) OpenPage("/friend/list?from=raidtop");
    if (recovery.isFull) m_RaidTopInBattleUI->ShowEnergyDialog();
    const auto item = EVENT::RecoveryItemOf(recovery.way, recovery.isAll);
    // Ways that use no item end here, after their page or dialog has been opened. So does a scene
    // that is being left, before anything is requested.
    if (item == Raid::ENERGY_RECOVERY_ITEM::NONE || SceneManager::I()->IsSceneOver()) co_return;

    // Held until the routine ends, thus through the request and the pause, so a second tap can't
    // send another recovery meanwhile.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    const JSONElement reply =
        co_await Ask<DBRequesRaidRecover>(item, recovery.count).OrElse(LeaveForNews);
    co_await Seconds(0.5f);
    // The data must be read before RecoverEnergy gets it, and the dialog comes last to show the
    // new amount.
    m_Data->Deserialize(reply);
    m_RaidTopInBattleUI->RecoverEnergy(m_Data);
    m_RaidTopInBattleUI->ShowEnergyDialog();
}

// The history

/// `clear`: the player has seen the result of the last boss.
void RaidTopScene::ShowRecord(int clear) {
    // A due result comes before the history, once per visit. With bossId 7, a tap leads from
    // ShowRecord(0) to ShowResultBoss, which sets the flag and calls ShowRecord(1); now nothing is
    // due and OpenRecord(1) runs.
    const bool isResultDue = m_Data->resultBoss.bossId > 0 && !m_bShowTotalingCompleted;
    StartRoutine(isResultDue ? ShowResultBoss() : OpenRecord(clear));
}

Routine RaidTopScene::ShowResultBoss() {
    const Raid::ResultBoss& result = m_Data->resultBoss;
    const Raid::Notice summary = Raid::Notices::Result(result);
    const Answer<int> summaryRead;
    Dialog<RaidResultDialog>()->Show(summary.title, summary.text, summaryRead, true);
    co_await summaryRead;
    if (!result.bossIncentive.empty()) {
        const Raid::Notice rewards = Raid::Notices::BossRewards(result);
        co_await ShowItems(rewards);
    }
    if (result.specialIncentive) {
        const Raid::Notice notice = Raid::Notices::SpecialReward(*result.specialIncentive);
        const Answer<int> read;
        Dialog<RaidSpecialIncentiveDialog>()->Show(notice.title, notice.text, notice.image, read,
                                                   true);
        co_await read;
    }
    // Has to precede ShowRecord, which would otherwise start the same result over and over.
    m_bShowTotalingCompleted = true;
    ShowRecord(1);
}

Routine RaidTopScene::OpenRecord(int clear) {
    co_await CoverScreen();
    const JSONElement reply =
        co_await Ask<Raid::DBRequesRaidRecordTop>(0, clear).WithSign().OrElse(LeaveForNews);
    m_RecordData.Deserialize(reply);
    m_Data->resultBoss = {};  // seen: nothing marks the history any more
    m_RaidTopUI->HideBadge();
    // Both screens come from one scene, which is added once and then reused. The detail is looked
    // up among inactive nodes, too, and hidden until a boss is chosen.
    if (!m_RecordTop) {
        m_RecordTop = co_await World::AddScene<RaidTopRecordTop>("RaidTopRecord");
        m_RecordDetail = World::FindType<RaidTopRecordDetail>(Include::Inactive);
        m_RecordDetail->Hide();
    }
    UncoverScreen();
    HideTop();
    m_RecordTop->Show(m_RecordData, *this);
}

void RaidTopScene::ChangeRecordDetail(int nBossId) {
    StartRoutine(OpenRecordDetail(nBossId));
}

Routine RaidTopScene::OpenRecordDetail(int nBossId) {
    co_await CoverScreen();
    const JSONElement reply =
        co_await Ask<Raid::DBRequesRaidRecordDetail>(nBossId).WithSign().OrElse(LeaveForNews);
    UncoverScreen();
    // Points into m_RecordData, and the detail screen keeps the pointer. The entries must
    // therefore stay in place while it is shown. An id that isn't in the list gives null and
    // leaves the player there.
    Raid::RecordDetail* const detail = m_RecordData.GetDetail(nBossId);
    if (!detail) co_return;
    detail->Deserialize(reply);
    m_RecordTop->Hide();
    m_RecordDetail->Show(m_Data->user, *detail, *this);
}

void RaidTopScene::BackFromRecordDetail() {
    StartRoutine(TurnPage([this] {
        m_RecordDetail->Hide();
        // The overload without data shows the list as it was, so going back needs no request.
        m_RecordTop->Show();
    }));
}

void RaidTopScene::BackFromRecord() {
    StartRoutine(TurnPage([this] {
        ShowTop();
        m_RecordTop->Hide();
    }));
}

// Rankings

void RaidTopScene::OnClickRanking() {
    StartRoutine(OpenRanking());
}

Routine RaidTopScene::OpenRanking() {
    co_await CoverScreen();
    const JSONElement reply =
        co_await Ask<Raid::DBRequesRaidRanking>(0).WithSign().OrElse(LeaveForNews);
    CommonLog::WriteFile(reply.ToString(), true, "RaidRanking");
    m_RankingData.Deserialize(reply);
    const Raid::RankingMyData& my = m_RankingData.myRecord;
    // The ranking is newer than the top's data. Points and ranks are copied over and the header is
    // set up again, so both screens show the same numbers when the player returns.
    if (m_Data->userEventRaid) m_Data->userEventRaid->point = my.point;
    m_Data->ranking = my.rank;
    m_Data->guildRanking = my.guildRank;
    m_RaidTopUI->Setup(m_Data, *this);
    if (!m_RankingUI) m_RankingUI = co_await World::AddScene<RaidTopRanking>("RaidTopRanking");
    UncoverScreen();
    m_RankingUI->Show(m_RankingData, *this);
    HideTop();
}

void RaidTopScene::BackFromRanking() {
    StartRoutine(TurnPage([this] {
        ShowTop();
        m_RankingUI->Hide();
    }));
}

// Away

void RaidTopScene::ReloadScene() {
    // Ignored until the news has been told; ChangeToRaidScene, in contrast, doesn't wait for it.
    if (m_bShowGameStartAll) OpenScene(SceneType::RAID_TOP_2016);
}

void RaidTopScene::ChangeToRaidScene() {
    SceneManager::I()->changeSceneToGame(SceneType::RAID_TOP_2016, false,
                                         ScreenAnimation::Type::BLACK_SHUTTER);
}

void RaidTopScene::ChangeHelpScene() {
    // The current time makes the address differ from one call to the next.
    OpenPage(fmt::format("/eventraid/help?t={}&v={}", Date::Now(), m_Data->ver));
}

void RaidTopScene::ChangeBoardScene() {
    OpenPage(fmt::format("/community/board?boardId=36&from=eventRaid&t={}&v={}", Date::Now(),
                         m_Data->ver));
}

void RaidTopScene::ChangeLeagueBoardScene() {
    if (m_Data->IsLeagueMember()) {
        return OpenPage(
            fmt::format("/guild/board?from=eventRaid&t={}&v={}", Date::Now(), m_Data->ver));
    }
    // Without a league there is no board to open and the player stays here, so closing the dialog
    // has to switch the buttons on again.
    Dialog<InfomationDialog>()->Show(
        "リーグ掲示板",
        "リーグに所属していません\n下の「コミュニティ」をタップして\nリーグを探しに行きましょう！",
        Bind(this, [this](int) { m_ButtonActionEnable = true; }), true);
}

}  // namespace game
