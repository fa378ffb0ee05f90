#pragma once

#include <functional>

namespace game {

/// The exchanges of the title screens with the server, during which nothing can be touched. Their
/// replies go into Prize::PrizeData.
struct PrizeUtil {
    using Action = std::function<void()>;

    static void DBRequestCategoryList(Action success, Action failure);
    static void DBRequestPrizeList(int categoryID, int page, Action success, Action failure);
    // The player is told; `success` runs when he has read it.
    static void DBRequestPrizeSet(int achievementID, Action success, Action failure);
    static void DBRequestPrizeRemove(Action success, Action failure);
};

}  // namespace game
