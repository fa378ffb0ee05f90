#pragma once

#include <string>

/// Web pages to which the mascot's events lead.
namespace game::MascotPages {

/// The board of the player's league. Without a league he reads how to find one, and stays: false.
bool OpenBoard(bool isLeague, const std::string& version);

}  // namespace game::MascotPages
