/*
 * Reads another player's id, name, picture path and prefecture from a JSON object and joins the
 * last with the name for display.
 */
#include "game/net/OtherUserInfo.h"

#include "game/app/Debug.h"
#include "game/data/JSONElement.h"
#include "game/data/TextUtil.h"

namespace game {

bool OtherUserInfo::UpdateByJson(const JSONElement& json) {
    const auto has = [&](const char* key) {
        if (json.isObject() && json.ContainsKey(key)) return true;
        Debug::LogError("json data failed: OtherUserInfo.{}", key);
        return false;
    };
    if (!has("id")) return false;
    UserId = json.getValueInt("id");
    if (!has("name")) return false;
    UserName = TextUtil::decodeHtmlspecialchars(json.getValueString("name"));
    if (!has("leaderCharaThumb")) return false;
    LeaderCharaThumbPath = json.getValueString("leaderCharaThumb");
    // The one optional key. When it is missing, the field is emptied, so a record that is updated
    // again doesn't keep an old prefecture, and getPrefNameSet returns the bare name.
    PrefectureName = json.ContainsKey("prefName") ? json.getValueString("prefName") : "";
    return true;
}

std::string OtherUserInfo::getPrefNameSet() const {
    if (PrefectureName.empty()) return UserName;
    return PrefectureName + " " + UserName;
}

}  // namespace game
