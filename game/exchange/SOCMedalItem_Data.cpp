/*
 * Reads the medal items, drops the hidden ones from both lists and decodes the names that remain.
 * GetSortedSOCPowerList then orders a copy and leaves powers as it is.
 */
#include "game/exchange/SOCMedalItem_Data.h"

#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"

namespace game::MedalExchange {

namespace {

bool Has(const MedalItemLineData& item, ITEM_VIEW_STATUS status) {
    return item.status == static_cast<int>(status);
}

}  // namespace

void SOCMedalItem_Data::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize<SOCMedalItem_Data, MedalItemLineData>(*this, element);
    for (auto* list : {&items, &powers}) {
        std::erase_if(*list, [](const auto& item) { return Has(item, ITEM_VIEW_STATUS::NONE); });
        for (MedalItemLineData& item : *list) {
            item.name = UtilSystem::DecodeEncodedNonAsciiCharacters(item.name);
        }
    }
}

std::vector<MedalItemLineData> SOCMedalItem_Data::GetSortedSOCPowerList() const {
    std::vector<MedalItemLineData> sorted;
    // One pass for each status keeps the order within it: DONE a, NORMAL b, NORMAL c gives b, c,
    // a. CANT matches neither pass.
    for (const auto status : {ITEM_VIEW_STATUS::NORMAL, ITEM_VIEW_STATUS::DONE}) {
        for (const MedalItemLineData& power : powers) {
            if (Has(power, status)) sorted.push_back(power);
        }
    }
    return sorted;
}

}  // namespace game::MedalExchange
