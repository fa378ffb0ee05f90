#pragma once

#include <concepts>
#include <string>
#include <string_view>

namespace game {

/// What a player calls himself or his league, as replies bring it. Only the game writes tags: those
/// that a name brings would colour or hide the text around it, so it never has any.
class PlayerName : public std::string {
public:
    PlayerName() = default;
    template <std::convertible_to<std::string_view> Text>
    PlayerName(const Text& name) : std::string(WithoutTags(name)) {}

private:
    static std::string WithoutTags(std::string_view name);
};

}  // namespace game
