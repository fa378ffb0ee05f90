#pragma once

#include <string>

namespace game {

/// The functions that are running, a line each, innermost first. `skip` leaves out the first ones
/// behind this call.
std::string StackTrace(int skip = 0);

}  // namespace game
