-- How the dugout develops cards: with others, which are used up, with books and with magazines.

local gain_of_a_point = 30   -- a special training adds that to a parameter
local gain_of_a_grade = 12

-- What the view's own panel reckons
local function compoCost(level, count)
    return count < 1 and 0 or math.floor((math.log(count) / math.log(100) * level * count + level) * 10) * 10
end
local evolutionCosts = {[3] = 5000, [4] = 10000, [5] = 30000, [6] = 100000, [7] = 500000}

function owned(id)
    return player.cards[math.tointeger(tonumber(id))] or refuse("選手が見つかりません", "errorMsg")
end

-- A parameter, 1 to 3, and the most that it can be.
local function raise(card, parameter, gain)
    card["p" .. parameter] = card["p" .. parameter] + gain
    card.chara["maxP" .. parameter] = card.chara["maxP" .. parameter] + gain
end

-- Each special level gives a point; the player has chosen a parameter for each one above `level`.
function spend(card, level, parameters, gain)
    local sp = card.limitBreak
    for i, parameter in ipairs(split(parameters)) do
        sp["slot" .. level + i], sp["p" .. parameter] = parameter, sp["p" .. parameter] + 1
        raise(card, parameter, gain)
    end
end

local function levelUp(card, levels)
    local before = card.lv
    card.lv = math.min(card.chara.maxLv, card.lv + levels)
    for n = 1, 3 do card["p" .. n] = card["p" .. n] * (60 + card.lv) // (60 + before) end
end

-- Changes the card as these materials would. `from` is 1 for experience, 2 for special training, 3 for
-- awakening; `slots` the parameters that the player chose.
local function strengthen(card, materials, from, slots)
    local sp, levels, exp = card.limitBreak, 0, 0
    local before = sp.lv
    for _, material in ipairs(materials) do
        levels = levels + 1 + material.chara.rarityRank // 3
        exp = exp + limitBreakExp(material.chara.rarityRank)
        if material.chara.isCoach and turn("coach", 2) == 1 then card.abLv = math.min(10, card.abLv + 1) end
    end
    if from == 1 then levelUp(card, levels) end
    if from == 3 then sp.lv = sp.lv + 1 end
    if from == 2 then
        sp.exp = sp.exp + exp
        while sp.lv < 3 and sp.exp >= sp.maxExp do sp.lv, sp.exp = sp.lv + 1, sp.exp - sp.maxExp end
        if sp.lv == 3 then sp.exp = 0 end
    end
    assert(not slots or #split(slots) == math.max(math.min(sp.lv, 3) - before, 0),
           "each of the first three special levels gives a parameter")
    spend(card, before, slots, gain_of_a_point)
end

-- A step up in rarity, from the first level on.
local function evolve(card)
    setRank(card, card.chara.rarityRank + 1)
    card.lv = 1
    for n = 1, 3 do
        raise(card, n, 60)
        card["p" .. n] = card["p" .. n] // 2
    end
end

local function materialsOf(args)
    local found = {}
    for _, id in ipairs(leaving(args.mateIds)) do found[#found + 1] = player.cards[id] end
    if #found == 0 then refuse("強化補助選手がいません", "errorMsg") end
    return found
end

-- Experience for a card at its highest level is lost. A coach may still raise its ability.
local function isWasted(card, materials, from)
    for _, material in ipairs(materials) do
        if material.chara.isCoach and card.abLv < 10 then return false end
    end
    return from == 1 and card.lv >= card.chara.maxLv
end

-- What it would do, and what the player should know before.
function checkTraining(args)
    local card, materials, rare = copy(owned(args.baseId)), materialsOf(args), {}
    if isWasted(card, materials, tonumber(args.from)) then
        return object {warning = object {title = "選手強化", text = "この選手はこれ以上レベルが上がりません。"}}
    end
    for _, material in ipairs(materials) do
        if material.chara.rarityRank >= 9 then rare[#rare + 1] = picture(material.id) end
    end
    local before = card.limitBreak.lv
    strengthen(card, materials, args.from and math.tointeger(tonumber(args.from)) or 0)
    local sp = card.limitBreak
    local changes = args.from and tonumber(args.from) > 1
    local reply = object {addParam = gain_of_a_point, lv = card.lv, exp = card.exp, lbLv = changes and sp.lv or 0,
                          lbExp = changes and sp.exp or 0}
    if #rare > 0 then
        reply.confirms = {object {type = 1, title = "高レア選手の確認", text = "レアリティの高い選手を\n強化に使います。よろしいですか？", srcs = rare}}
    end
    return reply
end

-- What a development has made of a card, as the view plays it.
function developed(id, before, more)
    local effect = object {beforeBase = before, afterBase = card(id), drawAbLvUp = before.abLv < player.cards[math.tointeger(id)].abLv}
    for name, value in pairs(more or {}) do effect[name] = value end
    return object {effectParam = object {addExpEffectParam = effect, evolutionEffectParam = effect},
                   totalCapa = strength(), My = names.user()}
end

function train(args, isEvolution)
    local base, materials = owned(args.baseId), materialsOf(args)
    local before = card(args.baseId)
    pay("money", isEvolution and (evolutionCosts[base.chara.rarityRank] or 0) or compoCost(base.lv, #materials))
    if isEvolution then
        evolve(base)
    else
        strengthen(base, materials, math.tointeger(tonumber(args.from)), args.slots)
    end
    for _, material in ipairs(materials) do player.cards[math.tointeger(material.id)] = nil end
    return developed(args.baseId, before)
end

-- Books: what one gives, and what each grade needs

local bookExp = {10, 20, 50, 100, 200, 500, 1000, 2000, 5000}
local mostGrade = 6

function gradeNeeds()
    local needs = object()
    for level = 1, mostGrade do needs[tostring(level)] = 100 * level end
    return needs
end

function books()
    local found = {}
    for volume, exp in ipairs(bookExp) do
        found[volume] = object {id = tostring(40 + volume), name = "指南書" .. volume, desc = "", orderby = tostring(volume),
                                gold = "", cnt = player.items[40 + volume] or 0, exp = exp}
    end
    return found
end

-- How many grades those books give: "0,2,1" are two of the second kind and one of the third.
function gradesFor(card, materials)
    local exp, grades = 0, 0
    for volume, count in ipairs(split(materials)) do exp = exp + count * bookExp[volume] end
    while card.grade.lv + grades < mostGrade and exp >= 100 * (card.grade.lv + grades + 1) do
        grades = grades + 1
        exp = exp - 100 * (card.grade.lv + grades)
    end
    return grades
end

-- The cheapest books for so many grades; none when the player has too few.
function bookAdvice(card, grades)
    local need, advice = 0, object()
    for n = 1, grades do need = need + 100 * (card.grade.lv + n) end
    for volume, exp in ipairs(bookExp) do
        local use = math.min(player.items[40 + volume] or 0, (need + exp - 1) // exp)
        if use > 0 then advice[tostring(40 + volume)] = object {use = use} end
        need = need - use * exp
        if need <= 0 then return advice end
    end
end

function gradeUp(card, materials, parameters)
    for volume, count in ipairs(split(materials)) do pay(40 + volume, count) end
    for _, parameter in ipairs(split(parameters)) do
        card.grade.lv = card.grade.lv + 1
        card.grade["param" .. parameter] = card.grade["param" .. parameter] + 1
        raise(card, parameter, gain_of_a_grade)
    end
    card.grade.max = card.grade.lv >= mostGrade
end

gradeGain = gain_of_a_grade

-- Magazines: those that the player has

function magazines()
    local found = {}
    for id = 23, 35 do
        local count = player.items[id] or 0
        if count > 0 then
            found[#found + 1] = object {id = id, name = "サブアビマガジン☆" .. id - 20, desc = "", orderby = tostring(id), orderBy = tostring(id),
                                        gold = "", cnt = count}
        end
    end
    return found
end
