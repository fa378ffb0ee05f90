#pragma once

#include <functional>
#include <memory>

#include "game/app/Calls.h"
#include "game/net/CommonData.h"

namespace game {

namespace MatchupData {
struct PopupQVXFinalFinish;
struct PopupQVXFinalVote;
}  // namespace MatchupData

/// What menus and screens open of screens that stand above them. While nobody has filled one in,
/// nothing opens, and whoever waits for its end goes on at once.
struct ScreenCalls {
    using Callback = std::function<void()>;  // may be empty

    /// The list of challenges, which lowers the count in `menuData` when rewards are claimed.
    /// `onShow` runs when it has come up, `onHide` when it has gone.
    static inline void (*ShowDailyChallenges)(std::shared_ptr<CommonData::MenuData> menuData,
                                              Callback onShow, Callback onHide) =
        [](std::shared_ptr<CommonData::MenuData>, Callback, Callback onHide) {
            if (onHide) onHide();
        };
    /// Some of its challenges depend on the player's level.
    static inline void (*SetChallengeUserLevel)(int level) = [](int) {};

    /// The boards on which cards are traded, by rarity, after a caution once a month.
    static inline void (*ShowTradeBoards)(int nowSeasonYear,
                                          Callback onClose) = [](int, Callback onClose) {
        if (onClose) onClose();
    };

    // What the quest map announces of the championship

    static inline void (*ShowFinalVote)(const MatchupData::PopupQVXFinalVote& vote,
                                        Callback onClose) =
        [](const MatchupData::PopupQVXFinalVote&, Callback onClose) {
            if (onClose) onClose();
        };
    static inline void (*ShowFinalResult)(const MatchupData::PopupQVXFinalFinish& result,
                                          Callback onClose) =
        [](const MatchupData::PopupQVXFinalFinish&, Callback onClose) {
            if (onClose) onClose();
        };
};

}  // namespace game
