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

function contains(list, wanted)
    for _, each in ipairs(list) do
        if each == wanted then return true end
    end
    return false
end

-- Energy that comes back by itself, a point each so many seconds. Returns a function that brings an
-- event's record up to date and tells the seconds until the next point.
function refresher(seconds)
    local since = now()
    return function(event)
        local points = (now() - since) // seconds
        since = since + seconds * points
        if event.energy < event.most then event.energy = math.min(event.most, event.energy + points) end
        return seconds - (now() - since)
    end
end
