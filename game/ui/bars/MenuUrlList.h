#pragma once

#include <string>

namespace game {

/// The web pages of the common menu.
struct MenuUrlList {
    /// The news page for an unknown id.
    static std::string getMenuUrl(int menuID);
};

}  // namespace game
