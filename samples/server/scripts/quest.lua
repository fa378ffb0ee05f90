-- The quest: player.quest has worlds, these have areas in `area`, and these have rows of stages in `stage`,
-- each with one for "normal", "hard" or "extreme". `state` is 0 for hidden, 1 for new, 2 for open, 3 for
-- cleared and 4 for complete.

-- A mission of a stage, with what it brings. Its type: 1 hits, 2 a combo, 3 points, 4 targets; in
-- pitching stages 2 runs and 3 balls at most, 4 strikes, 5 whiffs. These also have a record `pitching`.
function mission(title, targetCount, what, count, type)
    return object {title = title, targetCount = targetCount, currentCount = 0, isCleared = false, type = type or 1,
                   missionType = type or 1, incentives = {reward(what, count)}}
end

-- The same, done long ago.
function cleared(done)
    done.isCleared, done.currentCount = true, done.targetCount
    return done
end

-- A mission is done: the player gets what it brings, once.
function clearMission(done)
    if done.isCleared then return {} end
    done.isCleared = true
    for _, each in ipairs(done.incentives) do gain(each) end
    return copy(done.incentives)
end

local levels = {"normal", "hard", "extreme"}

-- Calls use(stage, row, area, world) for each, until it returns something.
local function eachStage(use)
    for w, world in ipairs(player.quest.worlds) do
        for a, area in ipairs(world.area or {}) do
            for r, row in ipairs(area.stage or {}) do
                for _, level in ipairs(levels) do
                    local found = row[level] and use(row[level], r, a, w)
                    if found then return found end
                end
            end
        end
    end
end

-- The player is in its area now.
function stage(id)
    id = math.tointeger(tonumber(id))
    return eachStage(function(each, _, a, w)
        if each.id ~= id then return nil end
        player.quest.lastArea = player.quest.worlds[w].area[a].id
        return each
    end) or refuse("ステージがありません")
end

-- The area with that id, and its world; for -1 the one where the player was last. He is there now.
function questArea(id)
    local quest = player.quest
    id = math.tointeger(tonumber(id))
    if id == -1 then id = quest.lastArea or quest.worlds[1].area[1].id end
    for _, world in ipairs(quest.worlds) do
        for _, area in ipairs(world.area or {}) do
            if area.id == id then
                quest.lastArea = id
                return area, world
            end
        end
    end
    refuse("エリアがありません")
end

-- The world with that id, or the one where the player was last.
function questWorld(id)
    if not id then
        local _, world = questArea(-1)
        return world.type == 1 and player.quest.worlds[1] or world
    end
    for _, world in ipairs(player.quest.worlds) do
        if world.id == math.tointeger(tonumber(id)) then return world end
    end
    refuse("ワールドがありません")
end

-- A world or an area opens with the first of what it has.
local function appear(thing)
    if not thing or thing.state ~= 0 then return end
    thing.state = 1
    if thing.area then appear(thing.area[1]) end
    if thing.stage then
        for _, level in ipairs(levels) do appear((thing.stage[1] or {})[level]) end
    end
end

-- How far an area is on each difficulty: as far as the stage that lags behind.
function difficultyState(area)
    local states = object()
    for _, level in ipairs(levels) do
        for _, row in ipairs(area.stage or {}) do
            local state = row[level] and row[level].state
            if state then states[level] = math.min(states[level] or 4, state) end
        end
        states[level] = states[level] or 0
    end
    return states
end

-- What replies tell of an area beside its stages, and of a world beside its areas
function areaRecord(area)
    local record = copy(area)
    record.stage, record.difficultyState = nil, difficultyState(area)
    return record
end

function areaRecords(world)
    local records = {}
    for i, area in ipairs(world.area or {}) do records[i] = areaRecord(area) end
    return records
end

-- Its progress on a difficulty is the share of stages that are cleared there.
function worldRecord(world)
    local record = copy(world)
    record.area = nil
    for _, level in ipairs(levels) do
        local all, done = 0, 0
        for _, area in ipairs(world.area or {}) do
            for _, row in ipairs(area.stage or {}) do
                if row[level] then
                    all, done = all + 1, done + (row[level].state >= 3 and 1 or 0)
                end
            end
        end
        record[level] = 100 * done // math.max(all, 1)
    end
    return record
end

-- The worlds of the quest itself; the challenge world, of type 1, has an entrance of its own.
local function usualWorlds()
    local worlds = {}
    for _, world in ipairs(player.quest.worlds) do
        if world.type ~= 1 then worlds[#worlds + 1] = world end
    end
    return worlds
end

function worldRecords()
    local records = {}
    for i, world in ipairs(usualWorlds()) do records[i] = worldRecord(world) end
    return records
end

local function isCleared(things)
    for _, thing in ipairs(things) do
        if (thing.normal or thing).state < 3 then return false end
    end
    return true
end

local function clearArea(a, w)
    local worlds = player.quest.worlds
    local world, area = worlds[w], worlds[w].area[a]
    if area.state >= 3 then return end
    area.state = 3
    appear(world.area[a + 1])
    if isCleared(world.area) then
        world.state = 3
        appear(worlds[w + 1])
    end
    player.user.growing = player.user.growing + 3
    player.quest.cleared = object {areaId = area.id, isWorld = world.state == 3}
end

function isQuestCleared() return isCleared(usualWorlds()) end

-- All is as it was for a new player: only the first of everything is open.
function resetQuest()
    for w, world in ipairs(usualWorlds()) do
        world.state, world.normal, world.hard, world.extreme = w == 1 and 2 or 0, 0, 0, 0
        for a, area in ipairs(world.area or {}) do area.state = a == 1 and 2 or 0 end
    end
    eachStage(function(each, r)
        each.state, each.progress = r == 1 and 2 or 0, 0
        for _, mission in ipairs(each.missions or {}) do mission.isCleared, mission.currentCount = false, 0 end
    end)
    player.quest.lastArea, player.quest.cleared = nil, nil
end

-- Begins a try of the request's stage: the first costs stamina, a retry a can or two light ones.
function tryStage(args)
    local can = tonumber(args.itemId)
    local played = stage(args.stageId)
    if can == 1 then
        pay(1)
    elseif can == 3 then
        pay(3, 2)
    else
        pay("act", played.stamina)
    end
    return played
end

-- The stage is won: the next stage, area or world appears. Who clears an area or a world gets three
-- points to grow; player.quest.cleared tells quest2016/stage of it.
function clearStage(id)
    id = math.tointeger(tonumber(id))
    eachStage(function(won, r, a, w)
        if won.id ~= id then return nil end
        local rows, done = player.quest.worlds[w].area[a].stage, 0
        for _, each in ipairs(won.missions) do done = done + (each.isCleared and 1 or 0) end
        if won.stageType ~= 1 then won.progress = 100 * done // #won.missions end  -- normal batting counts its hits
        won.state = math.max(won.state, done == #won.missions and 4 or 3)
        for _, level in ipairs(levels) do appear((rows[r + 1] or {})[level]) end
        if player.quest.worlds[w].type == 1 then winTickets() end
        if isCleared(rows) then clearArea(a, w) end
        return true
    end)
end

-- The same for a bonus area, which has no stages.
function clearBonus(id)
    for w, world in ipairs(player.quest.worlds) do
        for a, area in ipairs(world.area or {}) do
            if area.areaType == 2 and area.id == math.tointeger(tonumber(id)) then clearArea(a, w) end
        end
    end
end

-- The ballparks by `stadiumId`, with their scoreboards.
function names.stadiumInfos()
    local infos = object()
    for id, letter in ipairs {"A", "B", "C", "D", "E", "F"} do
        infos["STADIUM_TYPE_" .. letter] = object {
            bsPosition = {0, 1620, 13200}, bsRotation = {0, 0, 0}, bsScale = {100, 100, 100}, isDome = id == 5 and 1 or 0}
    end
    return infos
end

-- A stage as ball games read it; what the stage itself has goes first.
function ballGame(played)
    local game = object {
        globe = 1, stadiumId = 1, ballSpeedMin = 110, ballSpeedMax = 130, ballCount = 10, baseScore = 300,
        pitcherSetting = object {ballSpeedMax = 135},
        specialball = object {regular = 84, highSpeed = 4, lowSpeed = 4, hide = 2, flash = 2, hide_highSpeed = 1,
                              hide_lowSpeed = 1, flash_highSpeed = 1, flash_lowSpeed = 1, totalRate = 100},
        hitTimingRatio = object {[0] = 150, 100, 60, 40, 20, 0, 0, 0},
        comboRatio = object {[1] = 100, [2] = 150, [3] = 200, [5] = 300},
        continueItemCount = object {potionCount = 1, potionLightCount = 2},
        stadiumInfos = names.stadiumInfos(),
    }
    for name, value in pairs(played) do game[name] = value end
    return game
end

-- What goes on around a game
function names.event()
    return object {
        doesStartGuildBattle = false, guildAd = object {id = 2, endUTime = 4000000000},
        timebonus = object {imageUrl = "", type = 4, startUTime = 0, endUTime = 4000000000, rate = 2}}
end

function mascot()
    return object {imgUrl = "img/mascot/bear.png", prof = object {appear = "がんばれ！"},
                   chara = object {team = player.user.team}}
end
