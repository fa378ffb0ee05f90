/*
 * Sends the requests of the title screens. The two reading ones hand back an answer that the
 * caller awaits, and fill PrizeData::topData; the two changing ones are routines that tell the
 * player of a success themselves. A reply without success ends them quietly.
 */
#include "game/titles/PrizeUtil.h"

#include "game/titles/PrizeData.h"
#include "game/titles/PrizeRequests.h"
#include "game/ui/Screens.h"

namespace game {

using Prize::PrizeData;

ServerAnswer PrizeUtil::DBRequestCategoryList() {
    return Ask<Prize::DBRequestPrizeCategoryList>().Into(&PrizeData::DeserializeTopData);
}

ServerAnswer PrizeUtil::DBRequestPrizeList(int categoryID, int page) {
    return Ask<Prize::DBRequestPrizeList>(categoryID, page).Into([](const JSONElement& reply) {
        PrizeData::topData.DeserializePrizeList(reply);
    });
}

Routine PrizeUtil::DBRequestPrizeSet(int achievementID) {
    const JSONElement reply = co_await AskToChange<Prize::DBRequestPrizeSet>(achievementID);
    if (reply.getValueBool("success")) co_await Tell("称号をセット", "称号をセットしました");
}

Routine PrizeUtil::DBRequestPrizeRemove() {
    const JSONElement reply = co_await AskToChange<Prize::DBRequestPrizeRemove>();
    if (!reply.getValueBool("success")) co_return;
    // Cleared here, so that callers see the removal without a new request for the categories.
    PrizeData::topData.selected = {};
    co_await Tell("称号を外す", "称号を外しました");
}

}  // namespace game
