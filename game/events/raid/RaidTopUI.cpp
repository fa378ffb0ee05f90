/*
 * Fills the raid's header from a reply and keeps its monitor counting down to the start or the end
 * of a rush. Setup has to come first, as it stores the scene and the data that the other methods
 * read. ShowMonitor decides whether the monitor is up and starts CountDown, which rewrites the
 * text every second through ShowRushTime. m_isCounting ties them together: it holds off a second
 * routine, keeps the loop alive and lets OnEnable take up the count again.
 */
#include "game/events/raid/RaidTopUI.h"

#include "game/app/Debug.h"
#include "game/app/UtilSystem.h"
#include "game/events/raid/RaidTopScene.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(RaidTopUI)

void RaidTopUI::Show() {
    if (m_Scene) m_Scene->SetButtonActionEnable(true);
    Owner().SetActive(true);
}

void RaidTopUI::Setup(const Data& data, RaidTopScene& scene) {
    if (!data) return Debug::LogError("RaidTopData is null");
    m_Scene = &scene;
    m_CachedRaidTopData = data;
    m_EnterRushButton->Owner().SetActive(false);
    m_LimitedTime->SetText(data->eventHeader);
    UtilSystem::SetMiniTeamIcom(m_UserTeamIcon, data->user.team);
    m_UserTeamName->SetText(data->user.name);
    m_ArchPoint->SetText(fmt::format("{}pt", data->Point()));
    // A ranking below 1 means that there is none: 0 gives "-", 12 gives "12位".
    m_PersonalRanking->SetText(data->ranking < 1 ? "-" : fmt::format("{}位", data->ranking));
    m_LeagueRanking->SetText(data->IsLeagueMember()
                                 ? fmt::format("[d0b84a]{}位[-]", data->guildRanking)
                                 : "[666666]未所属[-]");
    m_HistoryBadge->Owner().SetActive(data->resultBoss.bossId > 0);
    ShowMonitor();
}

// The time of a rush

void RaidTopUI::ShowMonitor() {
    const Raid::RaidTopData& data = *m_CachedRaidTopData;
    const bool isOpen = data.starRush && data.starRush->IsOpen();
    // This stays true while the next rush is open, up to the moment when it has passed.
    const bool isAwaited = data.nextStarRush && !data.nextStarRush->HasPassed();
    const bool isShown = data.GetTopState() != Raid::RAIDSTATE::IN_BATTLE && (isOpen || isAwaited);
    m_Monitor->Owner().SetActive(isShown);
    // Setup may come again during a count. If the flag stayed set, StartStarRushTime would return
    // early and no routine would replace the one stopped here.
    m_isCounting = false;
    StopRoutines("CountDown");
    if (!isShown) return;
    m_Monitor->SetSprite(data.isGloriousZone ? "monitor_GLR" : "monitor_exr");
    ShowRushTime();
    StartStarRushTime();
}

void RaidTopUI::ShowRushTime() {
    const Raid::RaidTopData& data = *m_CachedRaidTopData;
    const Raid::StarRush* const next = data.nextStarRush.get();
    const Raid::StarRush* now = data.starRush.get();
    // A closed rush gives way to the next one. Without a next one it is kept, so that there is
    // still a time to show.
    if (now && next && !now->IsOpen()) now = nullptr;  // it is over
    if (!now && !next) return;
    const char* const name = data.isGloriousZone ? "GRAND ZONE" : "EX RUSH";
    const char* const colour = data.isGloriousZone ? "ffff00" : "ff0000";
    const int hours = now ? now->GetOpenHours() : next->GetHoursUntilStartTime();
    const int minutes = now ? now->GetOpenMinutes() : next->GetMinutesUntilStartTime();
    const int seconds = now ? now->GetOpenSec() : next->GetSecUntilStartTime();
    m_MonitorLabel->SetText(fmt::format("{} {}まで\n残り [{}]{} 時間 {} 分 {} 秒[-]", name,
                                        now ? "終了" : "開催", colour, hours, minutes, seconds));
}

void RaidTopUI::StartStarRushTime() {
    Debug::Log("StartStarRushTime");
    if (m_isCounting) return;
    m_isCounting = true;
    // While this isn't running, the flag alone is set, and OnEnable starts the routine later.
    if (Running()) StartRoutine(CountDown(), "CountDown");
}

void RaidTopUI::StopStarRushTime() {
    Debug::Log("StopStarRushTime");
    m_isCounting = false;
    ShowRushTime();
}

void RaidTopUI::OnEnable() {
    if (m_isCounting) StartRoutine(CountDown(), "CountDown");
}

Routine RaidTopUI::CountDown() {
    while (m_isCounting) {
        co_await Seconds(1);
        // Read anew after each wait, because Setup can replace the data in between.
        const Raid::RaidTopData& data = *m_CachedRaidTopData;
        const bool isOpen = data.starRush && data.starRush->IsOpen();
        const bool hasPassed = data.nextStarRush && data.nextStarRush->HasPassed();
        const bool hasOpened = data.nextStarRush && data.nextStarRush->IsOpen();
        if (isOpen || (data.nextStarRush && !hasOpened && !hasPassed)) {
            ShowRushTime();
            continue;
        }
        // This clears the flag, so after the return below OnEnable has nothing to resume. If the
        // next rush has opened, the flag is set again further down.
        StopStarRushTime();
        if (hasPassed) m_Monitor->Owner().SetActive(false);
        if (!hasOpened) co_return;
        m_EnterRushButton->SetSprite(data.isGloriousZone ? "button_GLR" : "button_exr");
        m_EnterRushButton->Owner().SetActive(true);
        m_isCounting = true;
        const auto hasEnded = [this] {
            const auto& rush = m_CachedRaidTopData->nextStarRush;  // a new reply may name none
            return !rush || rush->HasPassed();
        };
        // When the rush has passed, the button goes, and the loop's next round hides the monitor
        // and ends.
        co_await Until(hasEnded);
        m_EnterRushButton->Owner().SetActive(false);
    }
}

// Buttons

void RaidTopUI::OnClickMisc(const Ref<Node>& obj) {
    using Way = void (RaidTopScene::*)();
    constexpr std::pair<std::string_view, Way> ways[] = {
        {"HelpButton", &RaidTopScene::ChangeHelpScene},
        {"RankingButton", &RaidTopScene::OnClickRanking},
        {"HistoryButton", &RaidTopScene::OnClickRecord},
        {"BoardButton", &RaidTopScene::ChangeBoardScene},
        {"LeagueBoardButton", &RaidTopScene::ChangeLeagueBoardScene},
        {"EnterRushButton", &RaidTopScene::ChangeToRaidScene}};
    if (!m_Scene || !m_Scene->GetButtonActionEnable()) return;
    GuiSoundHelper::PlayOKSound();
    for (const auto& [name, way] : ways) {
        if (obj->Name() != name) continue;
        // Locked before the call, so a second click does nothing until Show unlocks the buttons. A
        // name that isn't in the table locks nothing.
        m_Scene->SetButtonActionEnable(false);
        return (m_Scene.Get()->*way)();
    }
}

}  // namespace game
