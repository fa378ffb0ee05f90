/*
 * Turns the server's replies into the records that the title screens share, and builds picture
 * addresses from templates.
 */
#include "game/titles/PrizeData.h"

#include "engine/core/Text.h"
#include "game/data/UtilJSON.h"

namespace game::Prize {

std::string PrizeListData::PictureBy(const std::string& pattern) const {
    // With category 2, scoreType 1 and requiredScore 500, "a/%d1/%d2_%d3" becomes "a/2/1_500".
    std::string path = Replace(pattern, "%d1", std::to_string(category));
    path = Replace(path, "%d2", std::to_string(scoreType));
    return Replace(path, "%d3", std::to_string(requiredScore));
}

std::string PrizeTopData::PictureOf(const PrizeCategoryData& category) const {
    // Here %d1 takes the name, not a number.
    return Replace(categoryImgPath, "%d1", category.name);
}

void PrizeTopData::Deserialize(const JSONElement& json) {
    if (!json) return;
    UtilJSON::Deserialize<PrizeTopData, PrizeListData>(*this, json);
    // categoryList isn't among the FIELDS, so it is read on its own.
    categoryList = UtilJSON::DeserializeMembers<PrizeCategoryData>(json, "categoryList");
}

void PrizeTopData::DeserializePrizeList(const JSONElement& json) {
    prizeList = UtilJSON::DeserializeMembers<PrizeListData>(json, "achievementList");
    // Set first, so that the count of an earlier category doesn't stay if the reply has none.
    maxPageCount = 1;
    UtilJSON::GetInt(maxPageCount, "maxPageCount", json);
    UtilJSON::GetString(imgPath, "imgPath", json);
}

}  // namespace game::Prize
