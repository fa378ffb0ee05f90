#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Enum.h"

namespace host {

/// A reply of which one member isn't as it should be. Members are named by their way from the top,
/// like "players/batters/0/prof". An empty name is the whole reply.
struct SpoiltReply {
    /// Negative and Largest put -1 and the largest int in the place of all whole numbers that it
    /// has. Listed writes each object as a list that could be one, as some servers do.
    INNER_ENUM(How, Missing = 0, Emptied, Mistyped, Negative, Largest, Listed)

    /// The reply as it is when it isn't JSON, or has no such member.
    static std::string Make(std::string_view reply, std::string_view member, How how);

    /// All that the reply has, and of each list the first item.
    static std::vector<std::string> MembersOf(std::string_view reply);
};

}  // namespace host
