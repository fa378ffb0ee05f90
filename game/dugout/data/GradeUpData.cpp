/*
 * Turns replies into the data for two screens that spend items on a card, and ranks those items by
 * id. ReadNumbers fills the tables that the field lists leave out, and GetSubabiEXP looks a
 * magazine's rank up in one of them.
 */
#include "game/dugout/data/GradeUpData.h"

#include "game/data/UtilJSON.h"

namespace game::Dugout {

namespace {

std::map<int, int> ReadNumbers(const JSONElement& object) {
    std::map<int, int> numbers;
    if (!object) return numbers;
    for (const std::string& key : object.getKeys()) {
        // JSON keys are text: "12" becomes 12, and a key that doesn't start with a number lands on
        // 0.
        numbers[std::atoi(key.c_str())] = object.getValueInt(key);
    }
    return numbers;
}

}  // namespace

int Guidebook::GetGuidebookRank() const {
    // Ids "41" to "49" give 0 to 8. Any other id gives 0 too, the same as "41".
    const bool isRanked = id.size() == 2 && id[0] == '4' && id[1] >= '1' && id[1] <= '9';
    return isRanked ? id[1] - '1' : 0;
}

GradeUpData GradeUpData::Deserializer(const JSONElement& reply) {
    auto data = UtilJSON::Deserialize<GradeUpData, Guidebook>(reply);
    data.needExp = ReadNumbers(reply.getElement("needExp"));
    return data;
}

MainAbilityData MainAbilityData::Deserializer(const JSONElement& reply) {
    MainAbilityData data;
    if (const JSONElement magazines = reply.getElement("subAbilityMagazines")) {
        data.subAbiMagazines = UtilJSON::DeserializeArray<SubAbiMabazine>(magazines);
    }
    data.ExpRate = ReadNumbers(reply.getElement("compoAbilityRates"));
    return data;
}

int MainAbilityData::GetSubabiEXP(int index) const {
    if (index < 0 || index >= std::ssize(subAbiMagazines)) return 0;
    const auto rate = ExpRate.find(subAbiMagazines[index].GetSubAbiRank());
    return rate == ExpRate.end() ? 0 : rate->second;
}

}  // namespace game::Dugout
