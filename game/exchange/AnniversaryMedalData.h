#pragma once

#include <string>
#include <vector>

#include "game/exchange/ExchangeItem.h"
#include "game/net/CommonData.h"

namespace game {

class JSONElement;

/// The features that run now, each with medals of its own.
struct AnniversaryMedalIdData {
    FIELDS(notificationCount, gachaNotificationCount, dailyChallengeClearCount)

    /// A reply without a schedule leaves the lists as they are.
    void Deserialize(const JSONElement& json);
    CommonData::MenuData Badges() const;

    std::vector<int> featureIds, excTypes;  // side by side
    int notificationCount = 0, gachaNotificationCount = 0, dailyChallengeClearCount = 0;
};

struct ExchangedItemData {
    FIELDS(excId, count)

    int excId = 0;
    int count = 0;  // that the player has taken
};

struct AnniversaryMedalItemLineData : ExchangeItem {
    FIELDS_OF(ExchangeItem, excItemId, requirement, id, limitCount, exchangedCount)

    static AnniversaryMedalItemLineData Create(const JSONElement& elem,
                                               const std::vector<ExchangedItemData>& exchangedList);

    bool HasLimit() const { return limitCount > 0; }
    int RemainCount() const { return limitCount - exchangedCount; }
    bool IsSoldOut() const { return HasLimit() && RemainCount() < 1; }
    bool CheckCanExchange(int currentMedalNum) const {
        return currentMedalNum >= requirement && !IsSoldOut();
    }

    int excItemId = 0;
    int requirement = 0;  // medals for a unit
    int id = 0;           // of what the player gets
    int limitCount = 0;   // 0 or less: any number
    int exchangedCount = 0;
};

/// A page of the exchange.
struct AnniversaryMedalFeatureData {
    void Deserialize(const JSONElement& json);
    /// After an exchange. Without the list the counts stay.
    void Update(const JSONElement& excList, int currentMedal);
    /// What can still be had, then what is sold out.
    std::vector<AnniversaryMedalItemLineData> CreateSortedMedalItemLineList() const;

    int featureId = 0, excType = 0;
    int medal = 0;  // that the player has
    std::string title;
    std::vector<AnniversaryMedalItemLineData> itemList;
};

struct AnniversaryMedalData {
    static void DeserializeIdData(const JSONElement& json) { idData.Deserialize(json); }
    /// A feature of the schedule that the reply lacks has no page.
    static void DeserializeListData(const JSONElement& json);

    static inline AnniversaryMedalIdData idData;
    static inline std::vector<AnniversaryMedalFeatureData> featureDataList;
};

}  // namespace game
