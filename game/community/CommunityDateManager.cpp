#include "game/community/CommunityDateManager.h"

#include <cstdint>

#include "engine/data/Date.h"
#include "engine/files/Settings.h"
#include "game/Game.h"
#include "game/data/NumberText.h"

namespace game {

namespace {

constexpr int64_t TICKS = 10'000'000;  // in a second
constexpr int64_t DAYS_30 = 30 * 86'400 * TICKS;

/// Since the year 1, on the device's clock.
int64_t NowInTicks() {
    constexpr int64_t FROM_YEAR_1_TO_1970 = 62'135'596'800;
    return (Date::Local(Date::Now()).FromUtc() + FROM_YEAR_1_TO_1970) * TICKS;
}

}  // namespace

void CommunityDateManager::Save(const std::string& key) {
    Settings::SetText(key, std::to_string(NowInTicks()));
    Settings::Flush();
}

bool CommunityDateManager::IsDue30Days(const std::string& key) {
    const auto agreed = NumberText::ReadInteger<int64_t>(Settings::GetText(key));
    return agreed && NowInTicks() - *agreed < DAYS_30;
}

void CommunityDateManager::ResetDue30Days() {
    for (const char* key :
         {CommunityTradeBbsConfirmDialogDateKey, CommunityBbsConfirmDialogDateKey}) {
        Settings::SetText(key, "0");
    }
}

}  // namespace game
