#pragma once

#include <string>

namespace game {

/// Remembers when the player last agreed to a caution, which comes again after 30 days.
class CommunityDateManager {
public:
    static constexpr const char* CommunityTradeBbsConfirmDialogDateKey =
        "COMMUNITY_TRADE_BBS_CONFIRM_DIALOG_DATE_KEY";
    static constexpr const char* CommunityBbsConfirmDialogDateKey =
        "COMMUNITY_BBS_CONFIRM_DIALOG_DATE_KEY";

    static void SaveOpenedBbsConfirmDialog() { Save(CommunityBbsConfirmDialogDateKey); }
    static void SaveOpenedTradeBbsConfirmDialog() { Save(CommunityTradeBbsConfirmDialogDateKey); }

    /// Whether he agreed within the last 30 days, so that it needn't be shown.
    static bool IsDue30Days(const std::string& key);
    static bool IsDue30DaysOpenedBbsConfirmDialog() {
        return IsDue30Days(CommunityBbsConfirmDialogDateKey);
    }
    static bool IsDue30DaysOpenedTradeBbsConfirmDialog() {
        return IsDue30Days(CommunityTradeBbsConfirmDialogDateKey);
    }
    /// Both cautions come again.
    static void ResetDue30Days();

private:
    static void Save(const std::string& key);
};

}  // namespace game
