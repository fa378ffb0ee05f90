-- The cup's team, player.cup: `slots` has its 19 cards by position, `battingOrder` the nine who bat.

-- Where each of the slots stands in a line-up of 27.
local inLineup = {1, 2, 3, 4, 5, 6, 7, 8, 9, 18, 12, 13, 14, 20, 15, 16, 22, 23, 17}

local function value(one, key)
    return ({bhand = one.prof.bhand, cost = one.chara.cost, team = one.chara.team})[key] or 0
end

local function isMascot(one) return one.chara.mainPos == 14 end

function cupCost()
    local cost = 0
    for _, id in ipairs(player.cup.slots) do
        local one = player.cards[id]
        if one and not isMascot(one) then cost = cost + one.chara.cost end
    end
    return cost
end

-- Whether the team meets the cup's rule for all of it.
local function meetsTeamRule(rule)
    if rule.kvp[1].key == "cost" then return cupCost() <= rule.kvp[1].values[1] end
    for _, id in ipairs(player.cup.slots) do
        local one = player.cards[id]
        if one and not isMascot(one) and not contains(rule.kvp[1].values, value(one, rule.kvp[1].key)) then return false end
    end
    return true
end

-- The team's strength with what rules and reinforcements add, as the view reckons it.
local function cupStrength()
    local total, cup = 0, player.cup
    for _, one in pairs(player.cards) do
        if one.lineup > 0 then
            total = total + cardStrength(one, one.lineup < 10 and one.pos or one.lineup, one.lineup)
            local params = {one.p1, one.p2, one.p3}
            for _, rule in ipairs(cup.rules.single) do
                if not isMascot(one) and contains(rule.kvp[1].values, value(one, rule.kvp[1].key)) then
                    for n = 1, 3 do total = total + params[n] * rule.bonuses["addP" .. n] // 100 end
                end
            end
            for _, rule in ipairs(cup.rules.allContainingIs) do
                if meetsTeamRule(rule) then
                    for n = 1, 3 do total = total + params[n] * rule.bonuses.addTotalCapa // 100 end
                end
            end
            local kinds = one.chara.mainPos < 11 and {"batting", "defense", "run"} or one.chara.mainPos < 14 and {"fastball", "control", "breakingball"} or {}
            for _, kind in ipairs(kinds) do total = total + cup.reinforce[kind] end
        end
    end
    return total + cup.reinforce.total
end

-- Runs what a request of the dugout does, with the cup's team in the place of the other one.
function inCup(work)
    local before, usual = {}, strength
    for id, one in pairs(player.cards) do
        before[id] = {one.lineup, one.pos}
        one.dugout = one.lineup > 0 or nil
        one.lineup, one.pos = 0, 0
    end
    for slot, id in ipairs(player.cup.slots) do
        local one = player.cards[math.tointeger(id)]
        if one then
            one.lineup, one.pos, one.subdugout = inLineup[slot], slot < 10 and slot or 0, true
        end
    end
    for place, id in ipairs(player.cup.battingOrder) do
        if player.cards[math.tointeger(id)] then player.cards[math.tointeger(id)].lineup = place end
    end
    strength = cupStrength
    function request.restore()
        strength = usual
        for id, one in pairs(player.cards) do
            if before[id] then one.lineup, one.pos = before[id][1], before[id][2] end
            one.subdugout, one.dugout = nil, nil
        end
    end
    local reply = work()
    request.restore()
    request.restore = nil
    return reply
end

-- The same for a whole request.
function likeInCup(action, args, more)
    return inCup(function() return like(action, args, more) end)
end

function allCardIds()
    local ids = {}
    for id, one in pairs(player.cards) do
        if not one.room then ids[#ids + 1] = id end
    end
    return ids
end

-- How many reinforcements are in use.
function cupReinforced()
    local used = 0
    for _, offer in ipairs(player.cup.offers) do used = used + (offer.isUsed and 1 or 0) end
    return used
end
