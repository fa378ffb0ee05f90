-- Batting at panels, against the pitchers of one club after the other: player.slugger has the lap with the points of
-- its worlds, and the battle that goes on, if any.

local clubs = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}  -- by world, from north to south
local skills = {0, 2, 1, 0, 3, 0, 2, 1, 0}             -- by the batting order: 1 a home run, 2 a steal, 3 a lucky panel

-- Who pitches: a player's, and the card
sluggerPitchers = {{2002, 201}, {2005, 212}, {2006, 213}}

local refresh = refresher(1800)

-- What the player has, with the points that have come back meanwhile
function sluggerEnergy()
    local event, rest = player.slugger, refresh(player.slugger)
    return object {energy = event.energy, maxEnergy = event.most, refreshEnergySec = event.energy < event.most and rest or 0,
                   maxRefreshEnergySec = 1800, greetCount = 0, maxGreetCount = 3}
end

function sluggerRate(index) return 1 + index / 10 end

-- Each row: type (0 out, 1 to 3 bases), x, z. The special panel is the first double.
local field = {
    {1, -24, 34}, {0, -12, 42}, {1, 0, 44}, {0, 12, 42}, {1, 24, 34},
    {0, -40, 46}, {2, -26, 60}, {0, -9, 66}, {2, 9, 66}, {0, 26, 60}, {2, 40, 46},
    {3, -38, 76}, {0, -20, 88}, {3, 0, 94}, {0, 20, 88}, {3, 38, 76},
}

function sluggerClub(world) return clubs[world] end

-- The panels of a world: each has another arrangement of the same field.
function sluggerPanels(world)
    local panels = {}
    for id, row in ipairs(field) do
        local side = world % 2 == 0 and -1 or 1
        panels[id] = object {id = id, type = row[1], special = id == 7, x = side * row[2], z = row[3], scale = 1}
    end
    return panels
end

function sluggerRounds()
    local rounds = {}
    for world, point in ipairs(player.slugger.points) do
        rounds[world] = object {worldId = world, teamId = clubs[world], point = point}
    end
    return rounds
end

function sluggerBatters()
    local shown = {}
    for order, each in ipairs(batters(9)) do
        each.charaParam, each.lineup, each.skill, each.applyTeamRule = 130 - 5 * order, order, skills[order], order == 1 and 1 or 0
        each.chara.abn, each.thumbPath = each.chara.abn or "巧打", picture(inSlot(order))
        shown[order] = each
    end
    return shown
end

-- Which skills work before the next pitch
local function prepare(state)
    local skill = skills[state.batter]
    local isFast = skills[state.base2] == 2 and state.base3 == 0 or skills[state.base1] == 2 and state.base2 == 0
    state.chance, state.steal, state.lucky = skill == 1, isFast, skill == 3
    state.luckyPanel = skill == 3 and 8 or 0  -- an out panel before the centre
end

-- A battle begins, in the world that is next.
function sluggerBattle(target, index, rush)
    local event, standing = player.slugger, {}
    if sluggerEnergy().energy < 1 then refuse("エナジーが不足しています") end
    if not sluggerPitchers[index + 1] then refuse("対戦相手がいません") end
    event.energy, event.rush = event.energy - 1, event.rush or rush
    if rush then event.rushCount = event.rushCount - 1 end
    for id, row in ipairs(field) do
        if row[1] > 0 then standing[#standing + 1] = id end
    end
    event.battle = object {
        world = event.world, target = target, index = index, finish = false,
        state = object {
            batter = 1, base1 = 0, base2 = 0, base3 = 0, panels = standing, chance = false, steal = false, lucky = false,
            luckyPanel = 0, popFly = false, runs = 0, runsRate = 1, outs = 0, hits = 0, doubles = 0, triples = 0, hrs = 0,
            hitScore = 0, doubleScore = 0, tripleScore = 0, hrScore = 0, perfectBonus = 0, total = 0,
            specialPoint = event.special and 0, totalSpecialPoint = event.special}}
    prepare(event.battle.state)
end

local function advance(state, bases)
    local runners = {[0] = state.batter, state.base1, state.base2, state.base3}
    local moved = {0, 0, 0}
    for base = 3, 0, -1 do
        if runners[base] ~= 0 then
            if base + bases > 3 then state.runs = state.runs + 1 else moved[base + bases] = runners[base] end
        end
    end
    state.base1, state.base2, state.base3 = table.unpack(moved)
end

-- A panel was hit: 0 is an out, 99 the lucky one, 100 a home run. Returns what the player gets.
function sluggerPlay(panel)
    local event = player.slugger
    local battle, rewards = event.battle, {}
    local state = battle.state
    if battle.finish then return rewards end
    local kinds = {{"hits", "hitScore", 100}, {"doubles", "doubleScore", 200}, {"triples", "tripleScore", 300}, {"hrs", "hrScore", 500}}
    if panel == 0 then
        state.outs = state.outs + 1
    else
        local bases = panel == 100 and 4 or panel == 99 and 1 or (field[panel] or refuse("パネルがありません"))[1]
        assert(panel > 98 or contains(state.panels, panel), "this panel has fallen")
        local count, score, points = table.unpack(kinds[bases])
        state[count], state[score] = state[count] + 1, state[score] + points
        advance(state, bases)
        for i, id in ipairs(state.panels) do
            if id == panel then table.remove(state.panels, i) break end
        end
        if panel == 7 then
            rewards = {gain("money", 1000)}
            rewards[1].title = "スペシャルパネル"
            if event.special then
                event.special = event.special + 50
                state.specialPoint, state.totalSpecialPoint = (state.specialPoint or 0) + 50, event.special
            end
        end
    end
    state.runsRate = 1 + state.runs / 10
    if #state.panels == 0 then state.perfectBonus = 1000 * (3 - state.outs) end
    local sum = (state.hitScore + state.doubleScore + state.tripleScore + state.hrScore) * state.runsRate * sluggerRate(battle.index) + state.perfectBonus
    state.total = math.floor(sum * (event.rush and 1.5 or 1))
    battle.finish = state.outs >= 3 or #state.panels == 0
    if battle.finish then
        sluggerFinish(battle)
    else
        state.batter = state.batter % 9 + 1
        prepare(state)
    end
    return rewards
end

-- The player's best game against a club, over all laps; -1: none
function sluggerHigh(world)
    local event = player.slugger
    return math.max(event.points[world], (event.high or {})[world] or -1)
end

-- The world is cleared: the top tells of it once.
function sluggerFinish(battle)
    local event, points, isLap = player.slugger, battle.state.total, battle.world == 12
    battle.isHighScore = points > math.max(sluggerHigh(battle.world), 0)
    event.points[battle.world] = math.max(event.points[battle.world], points)
    local best = copy(event.points)
    table.sort(best, function(a, b) return a > b end)
    local three = math.max(best[1], 0) + math.max(best[2], 0) + math.max(best[3], 0)
    event.best = math.max(event.best, three)
    local before, bonus = event.total, isLap and three // 10 or 0
    event.total = before + points + bonus
    event.told = object {finishWorld = true, finishRound = isLap, isHighScore = three > 0 and three == event.best, roundBonusPoint = bonus}
    event.rewards = gainPointReward(before, event.total)
    if not isLap then event.world = event.world + 1 end
    event.battle = nil
    event.last = battle
end

-- The player's place among all, and everybody
function sluggerRanking(points, best)
    local rows = ranking(math.max(points, 0), best)
    for _, row in ipairs(rows) do
        if row.id == player.user.id then return row, rows end
    end
end
