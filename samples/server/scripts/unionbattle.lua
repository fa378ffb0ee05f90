-- The battle of two leagues for the areas of a map. Gauges and the like are by league: 2 and 3.

local full = 1000

-- Each side bears the name of its league; the choice writes that itself.
local central, pacific = "セントラル・リーグ連合", "パシフィック・リーグ連合"

local refresh = refresher(180)
function unionEnergy()
    refresh(player.unionbattle)
    return player.unionbattle
end

local function of(record, league) return record[tostring(league)] end

local function winFans(points)
    local battle = player.unionbattle
    battle.total, battle.term = battle.total + points, battle.term + points
    battle.fans[tostring(battle.league)] = of(battle.fans, battle.league) + points
end

-- The player's league wins points in an area. With a full gauge it holds the area, which brings a
-- bonus, and the next ones open.
function pushArea(id, points)
    local battle = player.unionbattle
    local area, league = battle.areas[id], battle.league
    winFans(points)
    battle.best = math.max(battle.best, points)
    area.gauge[tostring(league)] = math.min(full, of(area.gauge, league) + points)
    if area.holder ~= 1 or of(area.gauge, league) < full then return end
    area.holder, area.excite = league, 0
    battle.bonus = object {areaName = area.name, addPoint = 50}
    winFans(battle.bonus.addPoint)
    if battle.stage == 4 then return end
    battle.stage = battle.stage + 1
    battle.opened = battle.stage
    for _, each in ipairs(battle.areas) do
        if each.stage == battle.stage then each.holder = 1 end
    end
end

-- What the top screen shows. What is told only once is taken from the record.
function unionTop(more)
    local battle, user = unionEnergy(), player.user
    local mine = battle.league == 3 and 3 or 2
    local other = 5 - mine
    local isBetween = more and more.isOpen == false
    local previous = isBetween and battle.term or 120
    local areas = {}
    for id, area in ipairs(battle.areas) do
        areas[id] = object {
            id = id, teamId = 0, fanCount = 0, getLeague = area.holder, name = area.name,
            gaugeMaxOur = area.holder == 0 and 0 or full, gaugeMaxOther = area.holder == 0 and 0 or full,
            gaugeOur = of(area.gauge, mine), gaugeOther = of(area.gauge, other),
            freneticBonus = 35, isExcite = area.excite or 0, assaultBonus = 0}
    end
    local top = object {
        myTeamId = user.team, needLeagueSelect = battle.league == 0, isAggregate = false, isOpen = true,
        isFirst = battle.league ~= 0 and battle.visits == 0, isEventEnd = false,
        isAreaOpen = battle.opened ~= nil, areaNumber = battle.opened or 0,
        endDate = date("M月d日H:mm", 6 * 86400), displayDate = date("M月d日"), vsCount = 3, fanUpdateDate = date("HH:00"),
        restSeconds = 3 * 3600 + 723, comments = {"北海道が熱い！あと一歩で制圧です。", "今日も一日、がんばれ！", "九州(2)は" .. pacific .. "が制圧しました。"},
        nextBattleDate = date("M月d日", 86400), nextBattleVsCount = 4, nextBattleStartTime = "18:00",
        et = 24, stageId = 0, defaultAreaId = 1, isAllAreaExcited = false,
        myData = object {
            league = battle.league, energyCount = battle.energy, energyRefreshSeconds = refresh(battle),
            stamina = user.act, maxStamina = user.maxAct, cost = user.atk, maxCost = user.maxAtk, brixaBallCount = user.bc,
            potionCount = player.items[1], potionLightCount = player.items[3], isSOSUsed = battle.sos,
            totalFan = battle.total, totalFanRank = rankAmong(battle.total, 40000), currentFan = battle.term,
            previousFan = previous, previousFanRank = rankAmong(previous, 5000),
            maxGetPt = battle.best, maxGetPtRank = 40, teamName = user.name, lv = user.lv, achievement = 5, teamId = user.team},
        leagueData = {
            object {league = 2, teamId = 13, fanCount = battle.fans["2"], name = central, winCount = battle.wins["2"]},
            object {league = 3, teamId = 14, fanCount = battle.fans["3"], name = pacific, winCount = battle.wins["3"]}},
        areaData = areas,
        incentives = object {freneticBonus = {battle.bonus}}}
    if battle.league ~= 0 then battle.visits = battle.visits + 1 end
    battle.opened, battle.bonus = nil, nil
    for member, value in pairs(more or {}) do top[member] = value end
    return top
end
