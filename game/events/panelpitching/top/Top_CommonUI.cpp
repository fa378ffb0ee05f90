/*
 * Tells how long the event and its day last, and switches the bar between its two headers.
 * InitHeader writes the event's end once, while OnFrame rewrites the day's countdown as long as
 * the bar is active in the tree. Both texts come from static functions fed with the data of
 * StruckoutTopManager.
 */
#include "game/events/panelpitching/top/Top_CommonUI.h"

#include "game/app/UtilSystem.h"
#include "game/events/panelpitching/top/StruckoutTopManager.h"

namespace game::Struckout {

COMPONENT(Top_CommonUI)

void Top_CommonUI::InitHeader() {
    Owner().SetActive(true);
    m_EventEndLabel->SetText(EventEndText(StruckoutTopManager::I()->TopData()));
    ShowTopHeader();
}

void Top_CommonUI::OnFrame() {
    if (!m_HeaderUI->ActiveInTree()) return;
    m_DailyEndLabel->SetText(DailyEndText(StruckoutTopManager::I()->TopData()));
}

void Top_CommonUI::ShowTopHeader() {
    m_HeaderUI->SetActive(true);
    m_TopHeaderObj->SetActive(true);
    m_RankingHeaderObj->SetActive(false);
}

void Top_CommonUI::ShowRankingHeader() {
    m_HeaderUI->SetActive(true);
    m_TopHeaderObj->SetActive(false);
    m_RankingHeaderObj->SetActive(true);
}

std::string Top_CommonUI::EventEndText(const StruckoutTopData& data) {
    if (data.eventStatus == 0 || data.eventStatus == 5) return "本イベントは終了しました";
    return UtilSystem::UnixtimeToString(data.endEventUTime, "MM/dd HH:mm") + "まで";
}

std::string Top_CommonUI::DailyEndText(const StruckoutTopData& data) {
    const int64_t now = Date::Now(), rest = data.endDailyUTime - now;
    const auto day = [](int64_t time) { return UtilSystem::UnixtimeToString(time, "yyyyMMdd"); };
    const std::string title = "本日の残り時間: ";
    // The end must also fall on today's date, which keeps the hours below a full day.
    if (rest < 0 || data.eventStatus != 1 || day(data.endDailyUTime) != day(now)) {
        return title + "--:--";
    }
    // 3725 seconds give 01:02, as the odd seconds are dropped.
    return fmt::format("{}{:02}:{:02}", title, rest / 3600, rest / 60 % 60);
}

}  // namespace game::Struckout
