#pragma once

#include <lauxlib.h>
#include <lua.h>
#include <lualib.h>

#include <exception>
#include <functional>
#include <string>
#include <string_view>

namespace host {

/// Lua for files that have no business with the machine: no access to files, programs or other
/// libraries, no bytecode. What never ends, or takes all memory, is ended with an error.
class Lua {
public:
    Lua();
    ~Lua();
    Lua(const Lua&) = delete;

    /// Lua's errors are exceptions of its own, which only Lua catches. So whatever can raise one
    /// runs in here; it comes out as a std::runtime_error that names file and line. Not in itself.
    void Run(const std::function<void(lua_State*)>& use);

    /// Raises an error; the text says where.
    [[noreturn]] static void Fail(lua_State* lua, const std::string& message);

    /// What a function that Lua calls does, with other exceptions turned into errors of Lua.
    template <class Use>
    static int Call(lua_State* lua, Use use) {
        std::string message;
        try {
            return use();
        } catch (const std::exception& error) {
            message = error.what();
        }
        Fail(lua, message);
    }

    /// Pushes a part of a file as a function that sees the globals of the table at `environment`.
    static void Compile(lua_State* lua, std::string_view text, const std::string& file, int line,
                        int environment);

    /// A message handler that puts whole paths into a message, and adds who called.
    static int Explain(lua_State* lua);

private:
    size_t m_memory = 0;
    lua_State* const m_state;
};

}  // namespace host
