/*
 * Runs Lua code with a limit on memory and on steps, and turns its errors into std::runtime_error.
 * Run passes a C++ function through lua_pcall to CallFunction, while StopEndless watches the steps
 * and Explain completes the message of an error. Compile and Fail raise Lua errors themselves, so
 * they belong in functions that Run calls, where such an error is caught.
 */
#include "host/Lua.h"

#include <cstdlib>
#include <stdexcept>

namespace host {

namespace {

constexpr size_t MostMemory = 128 << 20;
constexpr int MostSteps = 100'000'000;  // about a second

void* Allocate(void* memory, void* block, size_t oldSize, size_t newSize) {
    size_t& used = *static_cast<size_t*>(memory);
    if (!block) oldSize = 0;  // it told the kind of the new block
    if (newSize == 0) {
        std::free(block);
        used -= oldSize;
        return nullptr;
    }
    // Compares the sizes first, as the unsigned subtraction would wrap for a shrinking block, and
    // Lua expects shrinking to succeed. On null Lua collects garbage and tries again before it
    // raises a memory error.
    if (newSize > oldSize && used + newSize - oldSize > MostMemory) return nullptr;
    void* const moved = std::realloc(block, newSize);
    // For a shrinking block the difference wraps, and the sum still comes out right. When realloc
    // fails, the old block and the count stay.
    if (moved) used += newSize - oldSize;
    return moved;
}

void StopEndless(lua_State* lua, lua_Debug* place) {
    lua_getinfo(lua, "Sl", place);
    lua_pushfstring(lua, "%s:%d: this goes on for ever", place->short_src, place->currentline);
    lua_error(lua);
}

int CallFunction(lua_State* lua) {
    using Function = std::function<void(lua_State*)>;
    return Lua::Call(lua, [&] {
        (*static_cast<const Function*>(lua_touserdata(lua, 1)))(lua);
        return 0;
    });
}

}  // namespace

Lua::Lua() : m_state(lua_newstate(Allocate, &m_memory)) {
    if (!m_state) throw std::bad_alloc();
    // Opening libraries can raise a Lua error, which outside a protected call would end the
    // program.
    Run([](lua_State* lua) {
        luaL_requiref(lua, LUA_GNAME, luaopen_base, true);
        luaL_requiref(lua, LUA_TABLIBNAME, luaopen_table, true);
        luaL_requiref(lua, LUA_STRLIBNAME, luaopen_string, true);
        luaL_requiref(lua, LUA_MATHLIBNAME, luaopen_math, true);
        luaL_requiref(lua, LUA_UTF8LIBNAME, luaopen_utf8, true);
        // Has to follow luaopen_base, which sets these names.
        for (const char* name : {"dofile", "loadfile", "load", "collectgarbage", "print"}) {
            lua_pushnil(lua);
            lua_setglobal(lua, name);
        }
    });
}

Lua::~Lua() {
    lua_close(m_state);
}

void Lua::Run(const std::function<void(lua_State*)>& use) {
    const int top = lua_gettop(m_state);
    // Setting the hook starts its count anew, so each Run has the full number of steps.
    lua_sethook(m_state, StopEndless, LUA_MASKCOUNT, MostSteps);
    lua_pushcfunction(m_state, Explain);
    lua_pushcfunction(m_state, CallFunction);
    lua_pushlightuserdata(m_state, const_cast<std::function<void(lua_State*)>*>(&use));
    // The handler lies at top + 1, below the function and its one argument: with an empty stack
    // they are at 1, 2 and 3.
    const int result = lua_pcall(m_state, 1, 0, top + 1);
    const char* const text = result == LUA_OK ? nullptr : lua_tostring(m_state, -1);
    // Copied before lua_settop drops the value, whose text Lua may then free.
    const std::string message = text ? text : "an error that is no text";
    lua_settop(m_state, top);
    if (result != LUA_OK) throw std::runtime_error(message);
}

void Lua::Fail(lua_State* lua, const std::string& message) {
    lua_pushlstring(lua, message.data(), message.size());
    lua_error(lua);
    std::abort();  // never reached, but lua_error isn't declared so
}

void Lua::Compile(lua_State* lua, std::string_view text, const std::string& file, int line,
                  int environment) {
    // The pushes below would shift an index counted from the top.
    environment = lua_absindex(lua, environment);
    // Lua counts the lines from 1.
    const std::string whole = std::string(static_cast<size_t>(line - 1), '\n') + std::string(text);
    if (luaL_loadbufferx(lua, whole.data(), whole.size(), ("@" + file).c_str(), "t") != LUA_OK) {
        // "…end/of/the/path.lua:3: unexpected symbol"
        std::string message = lua_tostring(lua, -1);
        const size_t number = message.find_first_of("0123456789", message.find(':'));
        if (number != message.npos) message.replace(0, number, file + ":");
        Fail(lua, message);
    }
    lua_pushvalue(lua, environment);
    // The first upvalue of a loaded chunk is _ENV, so its globals are looked up in the given
    // table.
    lua_setupvalue(lua, -2, 1);
}

int Lua::Explain(lua_State* lua) {
    if (lua_type(lua, 1) != LUA_TSTRING) return 1;
    std::string message = lua_tostring(lua, 1);
    std::string caller;
    lua_Debug place;
    bool isWhole = false;
    for (int level = 0; lua_getstack(lua, level, &place); ++level) {
        lua_getinfo(lua, "Sl", &place);
        // Skips C functions, which have no current line, and chunks that aren't named after a
        // file.
        if (place.currentline < 1 || place.source[0] != '@' || !place.source[1]) continue;
        const std::string cut = fmt::format("{}:", place.short_src);
        const std::string file = place.source + 1;
        if (!isWhole && message.starts_with(cut)) {
            message.replace(0, cut.size(), file + ":");
            isWhole = true;
        }
        // Each level outwards overwrites the caller, so the outermost script line remains, unless
        // the message already starts with that file: "a.lua:3: bad (for main.lua:10)".
        caller =
            message.starts_with(file + ":") ? "" : fmt::format("{}:{}", file, place.currentline);
    }
    if (!caller.empty()) message += fmt::format(" (for {})", caller);
    lua_pushlstring(lua, message.data(), message.size());
    return 1;
}

}  // namespace host
