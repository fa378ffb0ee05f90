#pragma once

#include <string>
#include <string_view>

#include "game/app/MsgListEnum.h"
#include "game/app/PrefabPathList.h"
#include "game/app/Resolution.h"
#include "game/data/UrlListEnum.h"

namespace game {

/// Short ways to the game's texts, page addresses and templates. The texts are empty while no scene
/// has the tables.
class Common {
public:
    static std::string Msg(MsgListEnum id);
    static std::string Msg(int id) { return Msg(static_cast<MsgListEnum>(id)); }
    /// With the substitution in place of "<TEMP>", or of the tag.
    static std::string Msg(MsgListEnum id, std::string_view substitutionm,
                           std::string_view tag = {});

    static std::string Url(UrlListEnum urlId);
    static std::string Url(int urlId) { return Url(static_cast<UrlListEnum>(urlId)); }

    /// With the parameter in place of "<PARAM>", or of the tag.
    static std::string PrefabPath(PrefabPathListEnum prefabPathId, GameResolutionType resType,
                                  std::string_view param = {}, std::string_view tag = {});

    static Ref<Node> FindChild(const Ref<Node>& parent, std::string_view childObjectName);
    static Ref<Node> LoadFromResource(const std::string& prefabPath, const Ref<Node>& parentObj,
                                      bool isStatic, bool donnotDestroy);

    /// What the player typed, without the characters that the server can't take: those of two
    /// UTF-16 units, like pictographs.
    static std::string UpdateValidEncoding(const std::string& inputText);
};

}  // namespace game
