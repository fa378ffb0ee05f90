#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace game {

/// A forgiving JSON reader: it starts at the first bracket of a text and takes missing closing ones
/// and stray commas as they come. Of the escapes it knows only \u; "\n" is the letter n.
class JSONParser2 {
public:
    struct Value;
    using Array = std::vector<Value>;
    using Object = std::map<std::string, Value>;
    struct Value : std::variant<std::monostate, bool, int64_t, double, std::string, Array, Object> {
        using variant::variant;
    };

    /// Null for a text without a bracket. Throws std::invalid_argument for a value that is no
    /// number, and for a text that is nested too deeply.
    static Value Parse(std::string_view json);

private:
    explicit JSONParser2(std::string_view json) : data(json) {}

    // Each ends on the last character of what it read.

    Value parseArray();
    Value parseObject();
    Value parseValue();
    std::string parseString();
    /// To the next character that is none of these. False at the end of the text.
    bool Advance(std::string_view skipped);

    std::string_view data;
    size_t pos = 0;
    int m_depth = 0;
};

}  // namespace game
