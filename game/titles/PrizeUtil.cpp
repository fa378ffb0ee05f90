#include "game/titles/PrizeUtil.h"

#include "game/titles/PrizeData.h"
#include "game/titles/PrizeRequests.h"
#include "game/ui/Exchange.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

using Prize::PrizeData;

namespace {

/// After a reply whose "success" says so.
CheckedRequest::Reply Tell(const char* title, const char* text, PrizeUtil::Action success) {
    return [title, text, success = std::move(success)](const JSONElement& reply) {
        if (!reply.getValueBool("success")) return;
        Dialog<InfomationDialog>()->Show(
            title, text,
            [success](int) {
                if (success) success();
            },
            true);
    };
}

}  // namespace

void PrizeUtil::DBRequestCategoryList(Action success, Action failure) {
    Exchange{.read = &PrizeData::DeserializeTopData, .success = success, .failure = failure}
        .Send<Prize::DBRequestPrizeCategoryList>();
}

void PrizeUtil::DBRequestPrizeList(int categoryID, int page, Action success, Action failure) {
    const CheckedRequest::Reply read = [](const JSONElement& reply) {
        PrizeData::topData.DeserializePrizeList(reply);
    };
    Exchange{.read = read, .success = success, .failure = failure}.Send<Prize::DBRequestPrizeList>(
        categoryID, page);
}

void PrizeUtil::DBRequestPrizeSet(int achievementID, Action success, Action failure) {
    Exchange{.success = Tell("称号をセット", "称号をセットしました", success), .failure = failure}
        .Send<Prize::DBRequestPrizeSet>(achievementID);
}

void PrizeUtil::DBRequestPrizeRemove(Action success, Action failure) {
    const CheckedRequest::Reply read = [](const JSONElement& reply) {
        if (reply.getValueBool("success")) PrizeData::topData.selected = {};
    };
    Exchange{.read = read,
             .success = Tell("称号を外す", "称号を外しました", success),
             .failure = failure}
        .Send<Prize::DBRequestPrizeRemove>();
}

}  // namespace game
