#pragma once

#include <string>
#include <string_view>

struct lua_State;

namespace host {

/// JSON text as Lua's values and back. A key like "12" is the number 12 in Lua, and both find the
/// same member. All of this may raise errors of Lua.
class LuaJson {
public:
    enum class Nulls {
        Keep,  // as members that are sent again
        Drop,  // so that scripts find nothing there
    };

    /// Pushes the value of a text from outside.
    static void Push(lua_State* lua, std::string_view text);

    /// Pushes the value of a file's text. Texts in it that begin with "=" are expressions; "="
    /// alone means the value that has the member's name. They see the table at `environment`.
    static void PushFile(lua_State* lua, const std::string& text, const std::string& file,
                         int environment, Nulls nulls);

    /// The value as JSON: whole numbers without a fraction, members sorted. A table without mark
    /// is a list when it is empty or its keys are 1, 2, 3 and so on. Errors begin with the name.
    static std::string Write(lua_State* lua, int index, const std::string& name);

    /// Marks the table on top as an object, whatever its keys are.
    static void MarkObject(lua_State* lua);
};

}  // namespace host
