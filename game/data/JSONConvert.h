#pragma once

#include <cstdint>
#include <string>

namespace engine {
struct JsonValue;
}

namespace game {

/// How one kind of JSON value reads as another. The rules are those of the value's text form:
/// servers send numbers as texts and texts as numbers.
class JSONConvert {
public:
    static std::string ToString(const engine::JsonValue& value);
    static int32_t ToInt(const engine::JsonValue& value);
    static uint32_t ToUInt(const engine::JsonValue& value);
    static int64_t ToLong(const engine::JsonValue& value);
    static uint64_t ToULong(const engine::JsonValue& value);
    static float ToFloat(const engine::JsonValue& value);
    static bool ToBool(const engine::JsonValue& value);
};

}  // namespace game
