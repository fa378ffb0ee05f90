#pragma once

#include <concepts>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/core/ForEach.h"

namespace engine {

/// Names and values of an enumeration, in the order in which it lists them.
class EnumTable {
public:
    struct Member {
        std::string name;
        int value;
    };

    EnumTable(std::string_view names, std::vector<int> values);

    const std::vector<Member>& Members() const { return m_members; }
    /// Null when no member has that name, or that value.
    const Member* Find(std::string_view name) const;
    const Member* Find(int value) const;

private:
    std::vector<Member> m_members;
};

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires(E value) {
    { EnumTableOf(value) } -> std::same_as<const EnumTable&>;
};

/// "Quest" for SceneType::Quest; the number as text for a value without a name.
template <NamedEnum E>
std::string ToText(E value) {
    const auto* member = EnumTableOf(value).Find(static_cast<int>(value));
    return member ? member->name : std::to_string(static_cast<int>(value));
}

/// False, and `value` unchanged, when the enumeration has no such member. Letter case counts.
template <NamedEnum E>
bool FromText(std::string_view name, E& value) {
    const auto* member = EnumTableOf(value).Find(name);
    if (member) value = static_cast<E>(member->value);
    return member;
}

/// Takes the member's own value and ignores the "= 3" that may stand behind it.
template <class E>
struct EnumValue {
    E value;
    EnumValue(E member) : value(member) {}
    const EnumValue& operator=(int) const { return *this; }
    operator int() const { return static_cast<int>(value); }
};

}  // namespace engine

#define ENGINE_ENUM_VALUE(member) (::engine::EnumValue<Self>)member,
#define ENGINE_ENUM(linkage, Name, ...)                                                     \
    enum class Name : int { __VA_ARGS__ };                                                  \
    [[maybe_unused]] linkage const ::engine::EnumTable& EnumTableOf(Name) {                 \
        using Self = Name;                                                                  \
        using enum Name;                                                                    \
        static const ::engine::EnumTable table(#__VA_ARGS__,                                \
                                               {FOR_EACH(ENGINE_ENUM_VALUE, __VA_ARGS__)}); \
        return table;                                                                       \
    }

/// An enumeration that is read and written by name: ENUM(SceneType, Undefined = 0, Quest, ...)
#define ENUM(Name, ...) ENGINE_ENUM(inline, Name, __VA_ARGS__)
/// The same for an enumeration inside a class.
#define INNER_ENUM(Name, ...) ENGINE_ENUM(friend, Name, __VA_ARGS__)
