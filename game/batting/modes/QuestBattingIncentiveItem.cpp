/*
 * Fills an item from one of two JSON layouts, one with fixed keys and one whose id key depends on
 * the type. Members are set as they are read, so after a false return the item may be partly
 * filled.
 */
#include "game/batting/modes/QuestBattingIncentiveItem.h"

#include "game/app/RequiredKey.h"

namespace game {

namespace {

bool Fail(const char* what) {
    Debug::LogError("json data failed: {}", what);
    return false;
}

}  // namespace

bool QuestBattingIncentiveItem::SetDataByJSON(const JSONElement& json) {
    if (!RequiredKeys(json)("id", Id)("name", Name)("cnt", Count)) return false;
    ImageUrl = fmt::format("item/{}.jpg", Id);
    return true;
}

bool QuestBattingIncentiveItem::SetDataByJSONForEventTeam(const JSONElement& json) {
    if (!json.isObject() || json.getCount() == 0) return false;
    const auto keys = json.getKeys();
    if (std::ranges::find(keys, "type") == keys.end()) return Fail("maxComboIncentive.type");
    const std::string type = json.ContainsKey("type") ? json.getValueString("type") : "";
    if (type != "item" && type != "ticket") return Fail("userEventTeam.incentiveType");
    // The type picks the key: "ticket" reads "ticketId" and "item" reads "itemId". Both end up in
    // Id, and the type itself isn't kept.
    const std::string idKey = type + "Id";
    if (!json.ContainsKey(idKey)) {
        return Fail(type == "item" ? "userEventTeam.itemId" : "userEventTeam.ticketId");
    }
    Id = json.getValueInt(idKey);
    if (!json.ContainsKey("name")) return Fail("maxComboIncentive.name");
    Name = json.getValueString("name");
    if (!json.ContainsKey("img")) return Fail("maxComboIncentive.img");
    ImageUrl = json.getValueString("img");
    // The only optional key: without it the item counts once.
    Count = json.ContainsKey("count") ? json.getValueInt("count") : 1;
    return true;
}

}  // namespace game
