/*
 * Runs the announcements of a battle and then waits for the next one. Each announcement that is
 * followed by another step stores its callback, fills the panel and starts a clip, whose end event
 * reaches CallBack(). Separately, Init() keeps the data of the coming battle, and OnFrame()
 * compares its start with the clock until it can call onBegin once. Both paths give up their
 * stored state before they call out.
 */
#include "game/events/leaguebattle/BrixaSeries_GameInfoUI.h"

#include <cctype>

#include "engine/core/Text.h"
#include "engine/data/Date.h"
#include "game/app/SceneManager.h"
#include "game/app/UtilSystem.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(BrixaSeries_GameInfoUI)

using BrixaSeries::LEAGUE;
using BrixaSeries::SelectData;

// The phases

void BrixaSeries_GameInfoUI::ShowBegine(const SelectData& cData, Action callback) {
    // Setup() turns this panel on for a result, and it may still be showing.
    m_ResultUI->SetActive(false);
    m_EndCallback = std::move(callback);
    Owner().SetActive(true);
    m_Date->SetText(fmt::format(" 第{}戦目", cData.vsCount));
    LoadLetterings("ZOK_open_moji0{}", m_Open1, m_Open2);
    PlayAnimationByEndName("Begin", nullptr);
}

void BrixaSeries_GameInfoUI::ShowAggregate(const SelectData& cData, Action callback) {
    m_EndCallback = std::move(callback);
    Setup(cData, true);
    SetUpNextInfo(cData);
    // SetupResult() turns this on at the end of the event; a single battle has to hide it again.
    m_LastResult->SetActive(false);
    LoadEndLetterings();
    PlayAnimationByEndName("Aggregate", nullptr);
}

void BrixaSeries_GameInfoUI::ShowResult(const SelectData& cData, Action callback) {
    m_EndCallback = std::move(callback);
    LoadEndLetterings();
    Setup(cData, false);
    SetUpNextInfo(cData);
    m_LastResult->SetActive(false);
    PlayAnimationByEndName("Result", nullptr);
}

void BrixaSeries_GameInfoUI::ShowEnd(const SelectData& cData, Action callback) {
    m_EndCallback = std::move(callback);
    Setup(cData, false);
    SetupResult(cData);
    LoadEndLetterings();
    // A draw isn't a Central win, so it takes the "WinOther" clip; the sprites from SetupResult()
    // tell it apart.
    PlayAnimationByEndName(IsCentralWin(cData) ? "WinOur" : "WinOther", nullptr);
}

// The state after ShowEnd(), with clips of its own. It stores no callback, so it doesn't make
// IsAnnouncing() true.
void BrixaSeries_GameInfoUI::ShowEndAfter(const SelectData& cData) {
    Setup(cData, false);
    SetupResult(cData);
    LoadEndLetterings();
    PlayAnimationByEndName(IsCentralWin(cData) ? "WinOurAfter" : "WinOtherAfter", nullptr);
}

void BrixaSeries_GameInfoUI::CallBack() {
    // The member is emptied before the call. So the callback can start the next announcement and
    // store a new one without losing it, and a second end event does nothing.
    if (const Action callback = std::exchange(m_EndCallback, nullptr)) callback();
}

void BrixaSeries_GameInfoUI::LoadLetterings(const char* name, const Ref<PictureView>& first,
                                            const Ref<PictureView>& second) {
    int number = 0;
    for (const auto& view : {first, second}) {
        // Counted before the skip, so the second view gets number 2 even when the first is loaded
        // already: "ZOK_open_moji0{}" becomes "ZOK_open_moji02".
        ++number;
        // The end lettering is shared by tally, result and final; it is loaded by whichever comes
        // first and kept until OnDestroy().
        if (view->GetTexture()) continue;
        view->SetTexture(AssetBundleManager::order()->Load<Texture>(
            AssetBundleId::BRIXASERIES_2015_ATLAS, fmt::format(fmt::runtime(name), number)));
    }
}

void BrixaSeries_GameInfoUI::OnDestroy() {
    for (const auto& view : {m_Open1, m_Open2, m_End1, m_End2}) {
        if (view) view->SetTexture(nullptr);
    }
}

// What they show

void BrixaSeries_GameInfoUI::Setup(const SelectData& cData, bool isAggregate) {
    const auto setHeight = [](Node& node, float y) {
        node.SetLocalPosition({node.LocalPosition().x, y, 0});
    };
    m_ResultUI->SetActive(true);
    m_AggregateObject->SetActive(isAggregate);
    m_BattleCount->SetActive(!isAggregate);
    Owner().SetActive(true);

    // Battle 3 gives " 第03戦目終了"; after the last one the number gives way to the closing text, and
    // the heights below change with it.
    m_Date->SetText(cData.isEventEnd ? "全戦終了" : fmt::format(" 第{:02}戦目終了", cData.vsCount));
    setHeight(m_Date->Owner(), cData.isEventEnd ? 184 : 170);
    setHeight(*m_BattleCount, cData.isEventEnd ? 0 : 22);

    const BrixaSeries::LeagueData& central = cData.CentralLeagueData();
    const BrixaSeries::LeagueData& pacific = cData.PacificLeagueData();
    UtilSystem::SetTeamMascotIcom(m_CentralLogo, central.teamId);
    UtilSystem::SetTeamMascotIcom(m_PacificLogo, pacific.teamId);

    const BrixaSeries::MyData& my = cData.myData;
    // For a player of neither league the bar keeps the sprites it has.
    if (my.league == LEAGUE::CENTRAL || my.league == LEAGUE::PACIPIC) {
        const bool isCentral = my.league == LEAGUE::CENTRAL;
        m_TeamBar->SetSprite(isCentral ? "central_top" : "pacific_top");
        m_TeamFoot->SetSprite(isCentral ? "central_under" : "pacific_under");
    }
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, my.teamId);
    m_TeamName->SetText(fmt::format("{} Lv.{}", my.teamName, my.lv));

    const bool isHidden = cData.isAggregate;
    const auto points = [&](int64_t count) {
        return isHidden ? "????Pt" : fmt::format("{}Pt", count);
    };
    const auto rank = [&](int64_t count, int place) {
        // No rank without fans, nor for a place below 1.
        return isHidden || count == 0 || place < 1 ? "-- 位" : fmt::format("{} 位", place);
    };
    m_TotalPoint->SetText(points(my.totalFan));
    m_TotalPointRanking->SetText(rank(my.totalFan, my.totalFanRank));
    m_DailyPoint->SetText(points(my.previousFan));
    m_DailyPointRanking->SetText(rank(my.previousFan, my.previousFanRank));

    const auto areas = [&](int count) {
        return isAggregate ? "??エリア" : fmt::format("{}エリア", count);
    };
    m_CentralAreaCount->SetText(areas(cData.OurAreaCount()));
    m_PacificAreaCount->SetText(areas(cData.OtherAreaCount()));
    // The tally doesn't give away the win counts; m_BattleCount is off for it.
    if (isAggregate) return;
    ShowWinCount(m_CentralWinCount, central.winCount);
    ShowWinCount(m_PacificWinCount, pacific.winCount);
}

// Draws 0 to 99. 7 goes to sprite 0 alone; 12 turns that off and puts "1" in sprite 1 and "2" in
// sprite 2.
void BrixaSeries_GameInfoUI::ShowWinCount(const WinSprites& sprites, int count) {
    const std::string text = std::to_string(count);
    const bool isTwo = text.size() == 2;
    sprites[0]->SetEnabled(!isTwo);
    sprites[1]->SetEnabled(isTwo);
    sprites[2]->SetEnabled(isTwo);
    if (!isTwo) return sprites[0]->SetSprite("font_score_" + text);
    sprites[1]->SetSprite("font_score_" + text.substr(0, 1));
    sprites[2]->SetSprite("font_score_" + text.substr(1));
}

void BrixaSeries_GameInfoUI::SetUpNextInfo(const SelectData& cData) {
    m_NextInfo->SetActive(true);
    // Both parts are needed to name a start; if either is empty, no next battle is announced.
    const bool isNone = cData.nextBattleDate.empty() || cData.nextBattleStartTime.empty();
    m_IdleDate->SetText(
        isNone ? "次戦はありません。"
               : fmt::format("{} {}〜", cData.nextBattleDate, cData.nextBattleStartTime));
}

bool BrixaSeries_GameInfoUI::IsCentralWin(const SelectData& cData) {
    return cData.CentralLeagueData().winCount > cData.PacificLeagueData().winCount;
}

void BrixaSeries_GameInfoUI::SetupResult(const SelectData& cData) {
    const bool isCentral = IsCentralWin(cData);
    const bool isDraw = cData.CentralLeagueData().winCount == cData.PacificLeagueData().winCount;
    m_LastResult->SetActive(true);
    // The draw is tested first, since isCentral is false for it as well. For the same reason
    // m_PacificWin is on after a draw.
    m_WinSprite->SetSprite(isDraw ? "font_draw" : isCentral ? "font_win_C" : "font_win_P");
    m_WinSprite->SizeToSprite();
    m_ResultWin->SetSprite(isDraw ? "pacific_draw" : isCentral ? "central_1" : "pacific_1");
    m_CentralWin->SetActive(isCentral);
    m_PacificWin->SetActive(!isCentral);
}

// The next battle

void BrixaSeries_GameInfoUI::Init(std::shared_ptr<SelectData> data, Action onBegin) {
    m_Data = std::move(data);
    m_onBegin = std::move(onBegin);
    // Taken once, on arrival: IsStartBattle() uses it to tell those who waited for the start from
    // those who came after it.
    m_awaitsSince = Date::Now();
    const auto start = Date::Parse(NextStart());
    // A start that can't be read counts as 0, hence as past, and KeepScene() gets that 0.
    const int64_t begin = start ? start->FromLocal() : 0;
    // The server of a phone that is ahead doesn't know of it yet: then it is asked again.
    if (begin <= m_awaitsSince) SceneManager::I()->KeepScene(begin);
}

std::string BrixaSeries_GameInfoUI::NextStart() const {
    // The server's date has no year, so the current local one is added.
    return StartText(m_Data->nextBattleDate, m_Data->nextBattleStartTime,
                     Date::Local(Date::Now()).year);
}

std::string BrixaSeries_GameInfoUI::StartText(const std::string& date, const std::string& time,
                                              int year) {
    // "6月13日" becomes "6/13 ", and with "18:00" and 2015 the result is "2015/6/13 18:00:00". A
    // date that begins with a slash gets no second one.
    std::string day = Replace(Replace(date, "月", "/"), "日", " ");
    const bool startsWithDigit =
        !day.empty() && std::isdigit(static_cast<unsigned char>(day.front()));
    return fmt::format("{}{}{}{}:00", year, startsWithDigit ? "/" : "", day, time);
}

bool BrixaSeries_GameInfoUI::IsStartBattle(const std::string& start, int64_t now, int64_t since) {
    constexpr int seconds = 3;  // who comes later is there already
    const auto date = Date::Parse(start);
    if (!date) return false;
    const int64_t begin = date->FromLocal();
    // With a start at 1000, it is true from 1001 on for a player here since 1003 or earlier. Since
    // 1004 it stays false, however long the wait.
    return begin < now && since <= begin + seconds;
}

void BrixaSeries_GameInfoUI::OnFrame() {
    if (!m_Data || !IsStartBattle(NextStart(), Date::Now(), m_awaitsSince)) return;
    // Cleared first, so that later frames stop at the test above and onBegin runs once for each
    // Init().
    m_Data = nullptr;
    m_onBegin();
}

}  // namespace game
