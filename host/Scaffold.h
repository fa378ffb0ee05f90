#pragma once

#include <string>
#include <string_view>

namespace host {

/// `gameview scaffold Class`: a node with that component, and a node for each of its references.
/// Throws std::runtime_error when there is no such class.
std::string Scaffold(std::string_view className);

}  // namespace host
