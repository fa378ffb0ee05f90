-- Luck comes in turn: 1, 2 … count, 1 … So play scripts hold when somebody adds a request.
local turns = {}
function turn(name, count)
    turns[name] = (turns[name] or 0) % count + 1
    return turns[name]
end

-- Requests send a flag as true, 1 or "1".
function yes(flag)
    return flag == true or flag == "true" or tonumber(flag) == 1
end

-- The items of a list, or of a text with commas, as numbers where they are some.
function split(list)
    if type(list) ~= "string" then return list or {} end
    local found = {}
    for item in list:gmatch("[^, ]+") do found[#found + 1] = math.tointeger(item) or item end
    return found
end
