#pragma once

#include <string_view>

namespace game {

/// The cautions before the boards are shown again 30 days after the player has confirmed them.
struct CommunityDateManager {
    static constexpr std::string_view CommunityTradeBbsConfirmDialogDateKey =
        "COMMUNITY_TRADE_BBS_CONFIRM_DIALOG_DATE_KEY";
    static constexpr std::string_view CommunityBbsConfirmDialogDateKey =
        "COMMUNITY_BBS_CONFIRM_DIALOG_DATE_KEY";

    static void SaveOpenedBbsConfirmDialog();
    static void SaveOpenedTradeBbsConfirmDialog();
    // True while the caution isn't needed
    static bool IsDue30DaysOpenedBbsConfirmDialog();
    static bool IsDue30DaysOpenedTradeBbsConfirmDialog();
    static void ResetDue30Days();
};

}  // namespace game
