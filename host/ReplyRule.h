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
///     user/top: user = @user           what this reply has there
///     if $hit >= 2 and user.act > 0: combo += 1
///
/// An `if` compares numbers: of this reply, of the request's arguments, or written out. A value
/// that is missing is 0.
struct ReplyRule {
    enum class Change { Set, Increase, Decrease, Add, Remove };
    struct Condition {
        std::string left, comparison, right;
    };

    std::vector<Condition> conditions;  // all must hold
    std::string action;                 // empty: the action that was asked for
    std::string path;                   // member names and list indexes, separated by dots
    Change change;
    std::string member;  // Remove: of the items
    std::string value;   // JSON, "$argument", "@path" or "random FROM TO"

    /// Throws std::runtime_error when the line isn't one of the above.
    static ReplyRule Parse(std::string_view line);

    /// `own` is the reply to the request, `reply` the one that the rule changes.
    bool Holds(rapidjson::Value& own, const rapidjson::Value& arguments) const;
    /// Throws std::runtime_error when the reply has nothing at the path.
    void Apply(rapidjson::Document& reply, rapidjson::Value& own, const rapidjson::Value& arguments,
               std::mt19937& chance) const;
};

}  // namespace host
