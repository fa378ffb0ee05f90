#pragma once

#include <string>
#include <string_view>

#include "game/app/MsgList.h"
#include "game/app/PrefabPathList.h"
#include "game/app/SingletonComponent.h"
#include "game/data/UrlList.h"

namespace game {

/// Holds the game's tables of texts. Common has the short ways to them.
class GameCommon : public SingletonComponent<GameCommon> {
public:
    FIELDS(msgList, urlList, prefabPathList)

    static Ref<Node> FindChild(const Ref<Node>& parent, std::string_view childObjectName);
    /// A copy of a template from content/resources/Prefabs, at the origin. None, and an error
    /// line, when there is no such template.
    static Ref<Node> LoadFromResource(const std::string& prefabPath, const Ref<Node>& parentObj,
                                      bool isStatic, bool donnotDestroy);

    Need<MsgList> msgList;
    Need<UrlList> urlList;
    Need<PrefabPathList> prefabPathList;
};

}  // namespace game
