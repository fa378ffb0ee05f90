/*
 * Turns the replies of the medal exchange into pages that the UI can show. The schedule has to be
 * read first: DeserializeListData goes by its feature ids to find the pages in the second reply.
 * Both results are static and shared by whoever shows the exchange. After an exchange, Update
 * changes a page in place instead of reading it anew.
 */
#include "game/exchange/AnniversaryMedalData.h"

#include <algorithm>

#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"

namespace game {

void AnniversaryMedalIdData::Deserialize(const JSONElement& json) {
    // Reset first, so no count from an earlier reply outlives this one.
    notificationCount = gachaNotificationCount = dailyChallengeClearCount = 0;
    UtilJSON::Deserialize(*this, json);
    const JSONElement schedule = json.getElement("itemExchangeSchedule");
    if (!schedule) return;
    featureIds.clear();
    excTypes.clear();
    for (const JSONElement entry : schedule) {
        // Each entry adds to both lists even if it lacks a key, so the same index always means the
        // same feature.
        UtilJSON::GetInt(featureIds.emplace_back(), "featureId", entry);
        UtilJSON::GetInt(excTypes.emplace_back(), "excType", entry);
    }
}

CommonData::MenuData AnniversaryMedalIdData::Badges() const {
    CommonData::MenuData badges;
    badges.notificationCount = notificationCount;
    badges.gachaNotificationCount = gachaNotificationCount;
    badges.dailyChallengeClearCount = dailyChallengeClearCount;
    return badges;
}

AnniversaryMedalItemLineData AnniversaryMedalItemLineData::Create(
    const JSONElement& elem, const std::vector<ExchangedItemData>& exchangedList) {
    auto data = UtilJSON::Deserialize<AnniversaryMedalItemLineData>(elem);
    data.ReadGift(elem);
    // Comes after the fields are read, so the id of the first gift wins over an id of the offer
    // itself.
    UtilJSON::GetInt(data.id, "id", FirstGift(elem));
    // The counts come in a list of their own, matched by excItemId. An offer that isn't in it
    // keeps the count it has.
    const auto taken = std::ranges::find(exchangedList, data.excItemId, &ExchangedItemData::excId);
    if (taken != exchangedList.end()) data.exchangedCount = taken->count;
    return data;
}

void AnniversaryMedalFeatureData::Deserialize(const JSONElement& json) {
    if (!json) return;
    UtilJSON::GetString(title, "title", json);
    const JSONElement status = json.getElement("userExcStatus");
    UtilJSON::GetInt(medal, "medal", status);
    // Read before the offers, as Create looks each of them up in it.
    const auto exchanged =
        UtilJSON::DeserializeMembers<ExchangedItemData>(status, "exchangedCount");
    // Emptied before the check, so a reply without offers leaves an empty page and not the old
    // one.
    itemList.clear();
    const JSONElement offers = json.getElement("itemList");
    if (!offers) return;
    for (const JSONElement offer : offers) {
        itemList.push_back(AnniversaryMedalItemLineData::Create(offer, exchanged));
    }
}

void AnniversaryMedalFeatureData::Update(const JSONElement& excList, int currentMedal) {
    // The medals are set even if no list came with the reply.
    medal = currentMedal;
    if (!excList) return;
    for (const auto& entry : UtilJSON::DeserializeArray<ExchangedItemData>(excList)) {
        const auto offer =
            std::ranges::find(itemList, entry.excId, &AnniversaryMedalItemLineData::excItemId);
        // The entry holds the new total, so it replaces the count and isn't added to it. Entries
        // without an offer on this page are passed over.
        if (offer != itemList.end()) offer->exchangedCount = entry.count;
    }
}

std::vector<AnniversaryMedalItemLineData>
AnniversaryMedalFeatureData::CreateSortedMedalItemLineList() const {
    auto sorted = itemList;
    // Works on a copy, so itemList keeps its order, and stable, so both groups keep theirs: A sold
    // out, B, C becomes B, C, A.
    std::ranges::stable_partition(sorted, [](const auto& offer) { return !offer.IsSoldOut(); });
    return sorted;
}

void AnniversaryMedalData::DeserializeListData(const JSONElement& json) {
    featureDataList.clear();
    const JSONElement features = json.getElement("exchangeData");
    if (!features) return;
    // The pages follow the order of the schedule, not of the reply, where each feature stands
    // under its id as text.
    for (size_t i = 0; i < idData.featureIds.size(); ++i) {
        const JSONElement feature = features.getElement(std::to_string(idData.featureIds[i]));
        if (!feature) continue;
        auto& page = featureDataList.emplace_back();
        // Deserialize reads neither of these two, so they are taken from the schedule.
        page.featureId = idData.featureIds[i];
        page.excType = idData.excTypes[i];
        page.Deserialize(feature);
    }
}

}  // namespace game
