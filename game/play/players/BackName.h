#pragma once

#include <string>
#include <string_view>

namespace game {

/// What stands on a player's back, of his name in Latin letters: "Taro Yamada" gives "YAMADA".
std::string BackName(std::string_view nameEng);

}  // namespace game
