-- The training of the quest's own cards. player.cards[id].steps counts what was bought.

-- Up to which level a card grows, by its rarity; past the last one it rises to the next.
raMaxLevels = object {["246"] = 40, ["291"] = 47, ["333"] = 58, ["382"] = 80}
local rarities = {[17] = 291, [18] = 333, [19] = 382}

function trainable()
    local found = {}
    for _, each in pairs(player.cards) do
        if each.chara.RA and rarities[each.chara.rarityRank] then found[#found + 1] = copy(each) end
    end
    return found
end

function trained(id)
    local card = player.cards[math.tointeger(tonumber(id))]
    if not card or not card.chara.RA then refuse("この選手は育成できません") end
    card.steps = card.steps or object {ability = 1, servant = 0, grade = 0}
    return card
end

-- The card at its next levels, from the present one on
function raLevels(card)
    local levels = {}
    for level = card.lv, 80 do
        local more = level - card.lv
        levels[#levels + 1] = object {
            level = level, requireSpirits = 60 + 8 * level,
            params = object {["1"] = card.p1 + 9 * more, ["2"] = card.p2 + 7 * more, ["3"] = card.p3 + 8 * more}}
    end
    return levels
end

-- It rises in rarity where its level allows.
function rise(card)
    while rarities[card.chara.rarityRank + 1] and card.lv > raMaxLevels[tostring(card.chara.rarity)] do
        card.chara.rarityRank = card.chara.rarityRank + 1
        card.chara.rarity = rarities[card.chara.rarityRank]
    end
end

-- How far each reinforcement is. SP has three steps, then awakenings follow.
function raSteps(card)
    local sp, steps = card.limitBreak.lv, card.steps
    local function step(current, most, require)
        return object {enable = current < most, require = require, currentLevel = current, maxLevel = most,
                       param1 = card.p1 + 40, param2 = card.p2 + 40, param3 = card.p3 + 40}
    end
    return object {
        limitBreak = step(math.min(sp, 3), 3, 800 + 400 * sp), awakening = step(math.max(sp - 3, 0), 9, 1500 + 300 * sp),
        ability = step(steps.ability, 50, 900 + 300 * steps.ability), servant = step(steps.servant, 5, 1200 + 500 * steps.servant),
        grade = step(card.grade.lv, 9, 2500 + 500 * card.grade.lv)}
end
