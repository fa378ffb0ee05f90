#pragma once

#include <rapidjson/fwd.h>

#include <filesystem>
#include <functional>
#include <random>
#include <string>
#include <string_view>
#include <vector>

namespace host {

/// One line of a .rule file beside a sample reply. It changes a value in a reply, also for all
/// later requests:
///
///     user.act -= 5                    never below 0
///     eventraid/top: energy = 5        in another action's reply
///     members remove id $id            the items whose id the request's argument holds
///     members add {"id": 7}
///     dice = random 1 6
struct ReplyRule {
    enum class Change { Set, Increase, Decrease, Add, Remove };

    std::string action;  // empty: the action that was asked for
    std::string path;    // member names and list indexes, separated by dots
    Change change;
    std::string member;  // Remove: of the items
    std::string value;   // JSON, "$argument" or "random FROM TO"

    /// Throws std::runtime_error when the line isn't one of the above.
    static ReplyRule Parse(std::string_view line);

    /// Throws std::runtime_error when the reply has nothing at the path.
    void Apply(rapidjson::Document& reply, const rapidjson::Value& arguments,
               std::mt19937& chance) const;
};

}  // namespace host
