-- The line-up: 27 slots, each the number in a card's `lineup`. Batters, in 1 to 9, have their place on
-- the field in `pos`.

-- Which position a slot asks for; 1 to 9 are their own.
local positions = {[10] = 10, [11] = 10, [12] = 11, [13] = 11, [14] = 11, [15] = 12, [16] = 12, [17] = 13, [18] = 14,
                   [19] = 15, [20] = 11, [21] = 11, [22] = 12, [23] = 12, [24] = 16, [25] = 17, [26] = 18, [27] = 18}
-- Slots that need one skill only: how often each of the three counts.
local weights = {[9] = {2, 0, 1}, [10] = {3, 0, 0}, [11] = {0, 0, 3}, [24] = {0, 3, 0}, [25] = {0, 3, 0},
                 [26] = {0, 3, 0}, [27] = {0, 3, 0}}
-- By aptitude: none, weak, normal, strong
local onField, inOrder = {[0] = 50, 95, 100, 105}, {[0] = 100, 95, 100, 105}

local function isBatter(shown)
    return shown.chara.mainPos < 11
end

local function fitsField(shown, slot)
    local position, known = positions[slot] or slot, shown.chara.positions
    local isMascot = position == 14 or position == 15
    if not known or next(known) == nil or isMascot and position == shown.chara.mainPos then return 2 end
    return known[position] or 0
end

-- A card's strength in a slot of the field and one of the order.
function cardStrength(shown, field, order)
    if field == 0 then return 0 end
    local values = {shown.p1, shown.p2, shown.p3}
    for _, support in ipairs(shown.servants or {}) do
        for n = 1, 3 do
            values[n] = values[n] + (support["addP" .. n] or 0) + (support["addBonusP" .. n] or 0)
        end
    end
    local place = 100
    if weights[field] then
        for n = 1, 3 do values[n] = values[n] * weights[field][n] end
    else
        place = onField[fitsField(shown, field)]
    end
    local bat = place
    if order >= 1 and order <= 9 then
        local grade = isBatter(shown) and shown.chara.lineups and shown.chara.lineups[order] or 2
        bat = inOrder[grade]
    end
    return bat * values[1] // 100 + place * values[2] // 100 + bat * values[3] // 100 +
           (shown.chara.servantsBonusBuff or 0)
end

-- The team's, by the rule of the view's own preview: cost that is left over counts, too.
function strength()
    local total, cost = 0, 0
    for _, shown in pairs(player.cards) do
        if shown.lineup > 0 then
            local field = shown.lineup < 10 and shown.pos or shown.lineup
            total = total + cardStrength(shown, field, shown.lineup)
            cost = cost + shown.chara.cost
        end
    end
    return total + 2 * (player.user.maxAtk - cost)
end

-- The team changes: 27 ids for the slots, 9 for the places on the field, 0 for an empty one. Lists or
-- texts with commas.
function lineUp(lineup, pos)
    lineup, pos = split(lineup), split(pos)
    local cost = 0
    for slot, id in ipairs(lineup) do
        local shown = player.cards[id]
        if not shown and tonumber(id) ~= 0 then refuse("選手が見つかりません", "errorMsg") end
        cost = cost + (shown and shown.chara.cost or 0)
    end
    if cost > player.user.maxAtk then refuse("コストが足りません", "errorMsg") end
    for _, shown in pairs(player.cards) do shown.lineup, shown.pos = 0, 0 end
    for slot, id in ipairs(lineup) do
        if player.cards[id] then player.cards[id].lineup = slot end
    end
    for position, id in ipairs(pos) do
        if player.cards[id] then player.cards[id].pos = position end
    end
end

-- The card in that slot, as player.cards has it, or nothing.
function inSlot(slot)
    for _, shown in pairs(player.cards) do
        if shown.lineup == slot then return shown end
    end
end

-- The first of the batting order, as ball games take them.
function batters(count)
    local found = {}
    for slot = 1, 9 do
        local shown = #found < count and inSlot(slot)
        if shown then found[#found + 1] = batter(shown.id) end
    end
    return found
end
