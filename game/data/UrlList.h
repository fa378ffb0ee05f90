#pragma once

#include <string>

#include "game/data/TextTable.h"
#include "game/data/UrlListEnum.h"

namespace game {

/// The paths of the host's web pages.
class UrlList : public TextTable<UrlListEnum> {
public:
    std::string getUrl(UrlListEnum urlListId) const { return Find(urlListId); }
};

}  // namespace game
