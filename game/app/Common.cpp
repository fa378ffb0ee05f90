/*
 * Passes requests for texts, addresses, template paths and nodes on to GameCommon. The tables are
 * looked up anew on each call, and a missing manager or table gives an empty string, so callers
 * need no check of their own. UpdateValidEncoding works without GameCommon: it takes the text
 * apart character by character and joins what may stay.
 */
#include "game/app/Common.h"

#include "engine/text/Utf8.h"
#include "game/app/Debug.h"
#include "game/app/GameCommon.h"

namespace game {

std::string Common::Msg(MsgListEnum id) {
    const auto& common = GameCommon::I();
    return common && common->msgList ? common->msgList->getMsg(id) : "";
}

std::string Common::Msg(MsgListEnum id, std::string_view substitutionm, std::string_view tag) {
    const auto& common = GameCommon::I();
    return common && common->msgList ? common->msgList->getMsg(id, substitutionm, tag) : "";
}

std::string Common::Url(UrlListEnum urlId) {
    const auto& common = GameCommon::I();
    return common && common->urlList ? common->urlList->getUrl(urlId) : "";
}

std::string Common::PrefabPath(PrefabPathListEnum prefabPathId, GameResolutionType /*resType*/,
                               std::string_view param, std::string_view tag) {
    // The scene decides on the quality, not the caller.
    const auto& common = GameCommon::I();
    if (!common || !common->prefabPathList) return {};
    return common->prefabPathList->getPath(prefabPathId, param, tag);
}

Ref<Node> Common::FindChild(const Ref<Node>& parent, std::string_view childObjectName) {
    return GameCommon::FindChild(parent, childObjectName);
}

Ref<Node> Common::LoadFromResource(const std::string& prefabPath, const Ref<Node>& parentObj,
                                   bool isStatic, bool donnotDestroy) {
    return GameCommon::LoadFromResource(prefabPath, parentObj, isStatic, donnotDestroy);
}

std::string Common::UpdateValidEncoding(const std::string& inputText) {
    std::string valid;
    std::string_view rest = inputText;
    for (int index = 0; !rest.empty(); ++index) {  // in UTF-16 units
        const char32_t character = TakeCharacter(rest);
        // 0xFFFF is the highest character that fits into one UTF-16 unit.
        if (character <= 0xFFFF) {
            AppendCharacter(valid, character);
            continue;
        }
        // Both units of the dropped character are logged, and the index moves on by one more here.
        // In a text of one letter, a pictograph and another letter, units 1 and 2 are reported and
        // the last letter is unit 3.
        Debug::Log("char[{}] is Error!!", index);
        Debug::Log("char[{}] is Error!!", ++index);
    }
    return valid;
}

}  // namespace game
