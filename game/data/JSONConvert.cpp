#include "game/data/JSONConvert.h"

#include <limits>

#include "engine/core/Text.h"
#include "engine/data/Json.h"
#include "game/Game.h"
#include "game/data/NumberText.h"

namespace game {

using Kind = JsonValue::Kind;

namespace {

/// The bits of a negative number, read as a number without a sign.
template <class Unsigned>
Unsigned TruncateUnsigned(double number) {
    using Signed = std::make_signed_t<Unsigned>;
    return number < 0 ? static_cast<Unsigned>(NumberText::Truncate<Signed>(number))
                      : NumberText::Truncate<Unsigned>(number);
}

}  // namespace

std::string JSONConvert::ToString(const JsonValue& value) {
    switch (value.kind) {
        case Kind::Text:
            return std::string(value.Text());
        case Kind::Integer:
            return std::to_string(value.integer);
        case Kind::Real:
            return NumberText::Write(value.real);
        case Kind::Bool:
            return value.integer ? "True" : "False";
        case Kind::Null:
            return {};
        case Kind::List:
            return "(list)";
        case Kind::Object:
            return "(object)";
    }
    return {};
}

int32_t JSONConvert::ToInt(const JsonValue& value) {
    constexpr int32_t Largest = std::numeric_limits<int32_t>::max();
    if (value.kind == Kind::Integer) {
        const auto number = static_cast<int32_t>(value.integer);
        return number == value.integer ? number : Largest;
    }
    const std::string text = ToString(value);
    if (const auto number = NumberText::ReadInteger<int32_t>(text)) return *number;
    if (NumberText::ReadInteger<int64_t>(text)) return Largest;
    return NumberText::Truncate<int32_t>(NumberText::ReadReal(text).value_or(0));
}

uint32_t JSONConvert::ToUInt(const JsonValue& value) {
    const std::string text = ToString(value);
    if (const auto number = NumberText::ReadInteger<uint32_t>(text)) return *number;
    if (NumberText::ReadInteger<uint64_t>(text)) return std::numeric_limits<uint32_t>::max();
    return TruncateUnsigned<uint32_t>(NumberText::ReadReal(text).value_or(0));
}

int64_t JSONConvert::ToLong(const JsonValue& value) {
    if (value.kind == Kind::Integer) return value.integer;
    const std::string text = ToString(value);
    if (const auto number = NumberText::ReadInteger<int64_t>(text)) return *number;
    return NumberText::Truncate<int64_t>(NumberText::ReadReal(text).value_or(0));
}

uint64_t JSONConvert::ToULong(const JsonValue& value) {
    const std::string text = ToString(value);
    if (const auto number = NumberText::ReadInteger<uint64_t>(text)) return *number;
    return TruncateUnsigned<uint64_t>(NumberText::ReadReal(text).value_or(0));
}

float JSONConvert::ToFloat(const JsonValue& value) {
    if (value.kind == Kind::Real) return static_cast<float>(value.real);
    if (value.kind == Kind::Integer) return static_cast<float>(value.integer);
    return static_cast<float>(NumberText::ReadReal(ToString(value)).value_or(0));
}

bool JSONConvert::ToBool(const JsonValue& value) {
    switch (value.kind) {
        case Kind::Bool:
        case Kind::Integer:
            return value.integer != 0;
        case Kind::Real:
            return value.real != 0;
        case Kind::Text:
            return ToLower(Trim(value.Text())) == "true";
        default:
            return false;
    }
}

}  // namespace game
