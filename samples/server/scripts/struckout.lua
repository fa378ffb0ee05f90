-- Pitching at a wall of panels: player.struckout has the game that goes on, by its stage (0: none) and its throws.

local function values(a, b, c) return object {param1 = a, param2 = b, param3 = c} end

local refresh = refresher(1800)

-- What the player has, with the points that have come back meanwhile
function struckoutEnergy()
    local event, rest = player.struckout, refresh(player.struckout)
    return object {energy = event.energy, maxEnergy = event.most, refreshEnergySec = rest, maxRefreshEnergySec = 1800}
end

-- The pitchers of the cup; the event helps every fourth.
function struckoutPitchers()
    local order = {}
    for slot = 11, 19 do
        local shown = pitcher(player.cup.slots[slot])
        local own, boost = values(shown.p1, shown.p2, shown.p3), values(0, 0, 0)
        if #order % 4 == 1 then boost = values(150, 0, 80) end
        shown.base, shown.param, shown.boost = own, own, boost
        if #order % 3 == 2 then shown.specialAttack, shown.chara.isStruckoutSpecialBonus = 11, true end
        order[#order + 1] = shown
    end
    return order
end

-- All are ranked by their best game.
function struckoutRanking(points, among) return ranking(points, 9000, among) end
local function rankOf(points) return points > 0 and rankIn(struckoutRanking(points)) or 0 end

-- The event's best game is also today's, on its first day.
function struckoutBest()
    local best = math.max(table.unpack(player.struckout.best))
    return best, rankOf(best)
end

function struckoutStage(rank)
    local event, from = player.struckout, 800 + 120 * rank
    return object {
        id = 100 + rank, rank = rank, playable = rank <= event.open, unlock = rank == event.unlocked,
        minScalingSpeed = rank, maxScalingSpeed = rank + 3, bestPoint = event.best[rank],
        bestRanking = rankOf(event.best[rank]),
        levels = {object {level = 1, param = values(from, from, from)},
                  object {level = 2, param = values(from + 350, from + 350, from + 350)}}}
end

-- 45 panels; 60, with more bombs, in a burst game.
function struckoutPanels()
    local kinds = {1, 0, 2, 0, 1, 4, 2, 0, 1, 0, 3, 1, 2, 0, 2, 1}
    local bombs = {23, 26, 20, 27, 21, 28, 25, 29, 30}
    local marks = {[2] = 1, [5] = 2, [7] = 11, [12] = 2, [13] = 1}
    local panels = {}
    for id = 1, player.struckout.burst and 60 or 45 do
        local place = (id - 1) % #kinds + 1
        local kind = kinds[place]
        if player.struckout.burst and id % 3 == 0 then kind = 4 end
        panels[id] = object {id = id, type = kind,
                             special = kind == 4 and bombs[id % #bombs + 1] or kind == 3 and 10 or marks[place] or 0}
    end
    return panels
end

-- What one of them hides
struckoutItem = {panel = 11, what = "money", count = 1000}

-- What panels bring: by their marks, and by the pitcher's place in the order.
function struckoutSetting()
    local special = {}
    for mark = 1, 31 do special[mark] = object {special = mark, rate = mark < 3 and 0.5 or mark < 19 and mark ~= 10 and 1 or 0} end
    return object {base = 100, bonus = 250, rate2 = 2, rate3 = 3, rate4 = 4, special = special,
                   isSpecialAttackValid = true, specialAttack = special, order = {object {order = 9, rate = 1}}}
end
