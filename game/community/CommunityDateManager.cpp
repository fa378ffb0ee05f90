/*
 * Remembers when the player confirmed each of two cautions, and tells whether that was less than
 * 30 days ago. Dates are stored as decimal text in the settings, one key for each caution.
 */
#include "game/community/CommunityDateManager.h"

#include <charconv>
#include <string>

#include "engine/data/Date.h"
#include "engine/files/Settings.h"

namespace game {

using engine::Date;
using engine::Settings;

namespace {

// The store keeps them as steps of 100 ns since the year 1, by the device's calendar.
constexpr int64_t TicksPerSecond = 10'000'000;
constexpr int64_t TicksBefore1970 = 621'355'968'000'000'000;

int64_t TicksNow() {
    return Date::Local(Date::Now()).FromUtc() * TicksPerSecond + TicksBefore1970;
}

void Save(std::string_view key, int64_t ticks) {
    Settings::SetText(key, std::to_string(ticks));
    Settings::Flush();
}

// True while the confirmation still holds: after 29 days it does, after exactly 30 it doesn't.
// Missing or unreadable text leaves 0, a date some 2000 years back, so the result is false. A
// clock set back gives a negative difference, which counts as true.
bool IsDue30Days(std::string_view key) {
    constexpr int64_t Days30 = 30 * 86400 * TicksPerSecond;
    const std::string text = Settings::GetText(key);
    int64_t confirmed = 0;  // also for what can't be read
    std::from_chars(text.data(), text.data() + text.size(), confirmed);
    return TicksNow() - confirmed < Days30;
}

}  // namespace

void CommunityDateManager::SaveOpenedBbsConfirmDialog() {
    Save(CommunityBbsConfirmDialogDateKey, TicksNow());
}

void CommunityDateManager::SaveOpenedTradeBbsConfirmDialog() {
    Save(CommunityTradeBbsConfirmDialogDateKey, TicksNow());
}

bool CommunityDateManager::IsDue30DaysOpenedBbsConfirmDialog() {
    return IsDue30Days(CommunityBbsConfirmDialogDateKey);
}

bool CommunityDateManager::IsDue30DaysOpenedTradeBbsConfirmDialog() {
    return IsDue30Days(CommunityTradeBbsConfirmDialogDateKey);
}

// Writing 0 makes both confirmations long expired, so both cautions are needed again.
void CommunityDateManager::ResetDue30Days() {
    Save(CommunityBbsConfirmDialogDateKey, 0);
    Save(CommunityTradeBbsConfirmDialogDateKey, 0);
}

}  // namespace game
