#pragma once

namespace host {

/// What the Lua in sample replies can count on, before the files in server/scripts/ add to it. Gets
/// functions of SampleReplies, and answers the one that makes a reply and the one that begins
/// anything else.
inline constexpr const char* ReplyPrelude = R"lua(
local host = ...
local isLoading = true

-- What all files see; those in scripts/ add to it.
local shared = {names = {}}
for _, name in ipairs {"assert", "error", "ipairs", "math", "next", "select", "string", "table",
                       "tonumber", "tostring", "type", "utf8"} do
    shared[name] = _G[name]
end
string.dump = nil
math.randomseed = nil
function math.random() error("luck comes in turn here: see turn(name, count)", 2) end

local function unknown(name, level, own)
    local known = {}
    for _, names in ipairs {shared, shared.names, own or {}} do
        for each in next, names do known[#known + 1] = each end
    end
    local near = host.nearest(tostring(name), known)
    error(("nothing is called %s%s"):format(name, near and "; did you mean " .. near .. "?" or ""),
          level + 1)
end

setmetatable(shared, {
    __index = function(_, name) unknown(name, 2) end,
    __newindex = function(_, name, value)
        if not isLoading then error(name .. " must be local here", 2) end
        rawset(shared, name, value)
    end,
})

-- In the order of the keys, so that each run gives the same.
function shared.pairs(values)
    local keys = {}
    for key in next, values do keys[#keys + 1] = key end
    table.sort(keys, function(a, b)
        if type(a) == type(b) then return a < b end
        return type(a) == "number"
    end)
    local place = 0
    return function()
        repeat place = place + 1 until keys[place] == nil or values[keys[place]] ~= nil
        return keys[place], values[keys[place]]
    end
end

function shared.object(members)
    local object = host.object()
    for name, value in next, members or {} do object[name] = value end
    return object
end

function shared.copy(value)
    if type(value) ~= "table" then return value end
    local whole = getmetatable(value) and host.object() or {}
    for key, item in next, value do whole[key] = shared.copy(item) end
    return whole
end

shared.now, shared.date, shared.print = host.now, host.date, host.print

-- player.league is player/league.json until something else is put there.
local records, reading = {}, {}
local function fileOf(name)
    local file = host.find("player/" .. name .. ".json")
    if file then return file end
    error(("player.%s is missing: write player/%s.json"):format(name, name), 3)
end
shared.player = setmetatable({}, {
    __index = function(_, name)
        local file = fileOf(name)
        if not records[file] then
            if reading[file] then error(file .. " needs itself", 2) end
            reading[file] = true
            records[file] = {value = host.read(file, shared, false)}
        end
        return records[file].value
    end,
    __newindex = function(_, name, value)
        records[fileOf(name)] = {value = value}
    end,
})

-- What one request's files see: what they set, then what is shared, then what "=" alone means.
local function environment(args)
    local isSet = {}
    return setmetatable({args = args}, {
        __index = function(own, name)
            if isSet[name] then return nil end
            local value = rawget(shared, name)
            if value ~= nil then return value end
            if not shared.names[name] then unknown(name, 2, own) end
            return shared.names[name]()
        end,
        __newindex = function(own, name, value)
            isSet[name] = true
            rawset(own, name, value)
        end,
    })
end

local function answer(action, args)
    local script = host.find("ajax/" .. action .. ".lua")
    local json = host.find("ajax/" .. action .. ".json")
    if not script and not json then
        error(("the sample game server has no reply for /ajax/%s: write %s/ajax/%s.json"):format(
              action, host.folder, action), 0)
    end
    local own = environment(args)
    local reply
    if script then reply = host.run(script, own) end
    if reply == nil and json then reply = host.read(json, own, true) end
    if reply ~= nil and type(reply) ~= "table" then
        error(("%s: a reply is an object, not a %s"):format(script or json, type(reply)), 0)
    end
    return shared.object(reply)
end

function shared.like(action, args, more)
    local reply = answer(action, args or shared.object())
    for name, value in next, more or {} do reply[name] = value end
    return reply
end

function shared.finish(reply) error({reply = shared.object(reply)}) end

local function begin()
    reading = {}
    rawset(shared, "request", {})
    return environment(shared.object())
end

begin()
for _, file in ipairs(host.scripts) do host.run(file, shared) end
isLoading = false

return function(action, args)
    begin()
    local isWhole, reply = xpcall(answer, host.explain, action, args)
    if isWhole then return reply end
    if type(reply) == "table" then return reply.reply end
    if reply == "not enough memory" then reply = "/ajax/" .. action .. " takes all memory" end
    error(reply, 0)
end, begin
)lua";

}  // namespace host
