-- The batting center: machines, missions, stars, help skills, and the play in the cage.

local trainee = 5331
local machines = {  -- name, description, slowest and fastest ball, breaking balls, points that release it
    {"A1", "やさしいマシーン", 80, 100, false, 0}, {"A2", "少し速いマシーン", 95, 115, false, 0},
    {"B1", "変化球が来る！", 90, 110, true, 0}, {"A3", "速球マシーン", 110, 130, false, 2500},
    {"B2", "速い変化球", 105, 125, true, 4000}, {"C1", "豪速球の大砲", 125, 145, false, 6000},
    {"A4", "プロの速さ", 130, 150, false, 9000}, {"A5", "最速に挑戦", 140, 160, false, 12000},
    {"C2", "暴れる大砲", 130, 155, true, 16000}, {"人形", "ふしぎな投手", 100, 150, true, 20000},
    {"弓道", "的を射る弓", 120, 160, true, 30000}}

local refresh = refresher(1800)
function centerEnergy()
    refresh(player.center)
    return player.center
end

function isReleased(level)
    local center = player.center
    return center.total >= machines[level + 1][6] or center.released[tostring(level)] == true
end

-- The wall: no two neighbours have one colour. Harder games hide a treasure and a bomb.
local function targets(machine, difficulty)
    local wall = {}
    for number = 0, 9 do
        wall[#wall + 1] = object {dir = (number * 2 + machine) % 3, color = number % 3, star = number % 3 == 1,
                                  treasure = number == 4, bomb = difficulty >= 2 and number == 6}
    end
    return wall
end

-- Type 0 counts all targets, 1 those with a star.
local function missions(machine, difficulty)
    local list = {{0, 2 + difficulty, "的%d枚"}, {1, 1 + difficulty // 2, "星の的%d枚"}, {0, 4 + difficulty, "的%d枚"}}
    for row, it in ipairs(list) do
        local key = ("%d-%d-%d"):format(machine, difficulty, row)
        list[row] = object {type = it[1], clearCount = it[2], description = it[3]:format(it[2]),
                            cleared = player.center.done[key] == true, complete = player.center.done[key] == true, key = key}
    end
    return list
end

local function treasure(machine)
    local list = {}
    for number, what in ipairs {"money", "ticket", 3} do
        local won = reward(what, what == "money" and 1000 * (machine + 1) or 1)
        list[number] = object {no = number, limited = number == 3, receipt = player.center.done[("t%d-%d"):format(machine, number)] == true,
                               incentive = object {type = 1, id = number, text = won.text, imgPath = won.imgPath, count = won.count, reason = "", goldRewardType = 0}}
    end
    return list
end

function helpSkills()
    local list = {}
    for id = 0, 5 do
        local level = player.center.skills[tostring(id)]
        list[id + 1] = object {id = id, lv = level, require = 10 + 10 * level}
    end
    return list
end

-- The trained card pays with stars, much less than spirits.
function centerTraining()
    local steps = raSteps(trained(trainee))
    for _, step in pairs(steps) do step.require, step.limitLevel = step.require // 200, step.maxLevel end
    for _, later in ipairs {steps.awakening, steps.grade} do  -- need all of the special training
        later.enable = later.enable and steps.limitBreak.currentLevel == steps.limitBreak.maxLevel
    end
    return steps
end

function centerCard() return card(trainee) end

function clearRanking(rate, among) return ranking(tonumber(rate) // 1, 90, among) end

function centerPlayer()
    local center, user = centerEnergy(), names.user()
    local all, done = 0, 0
    for machine = 0, #machines - 1 do
        for difficulty = 0, 3 do
            for _, mission in ipairs(missions(machine, difficulty)) do
                all, done = all + 1, done + (mission.cleared and 1 or 0)
            end
        end
    end
    local rate = ("%.1f"):format(100 * done / all)
    return object {
        dailyEventPoint = center.today, dailyRanking = rankAmong(center.today, 3000),
        totalEventPoint = center.total, totalRanking = rankAmong(center.total, 20000), starCount = center.stars,
        energyCount = center.energy, energyRefreshSeconds = refresh(center), stamina = user.act, maxStamina = user.maxAct,
        cost = user.atk, maxCost = user.maxAtk, brixaBallCount = user.bc, potionCount = player.items[1], potionLightCount = player.items[3],
        clearRate = rate, showRaGetDialogFlag = center.hasNewCard == true, userName = user.name, userTeam = user.team,
        friendRank = rankIn(clearRanking(rate, friends)), leagueRank = rankIn(clearRanking(rate, members))}
end

-- For an hour one game of one machine brings twice the points.
local function doubledFor() return player.center.doubledUntil - now() end
local function limitMission()
    local rest = doubledFor()
    if rest <= 0 then return object {startTime = date("M/d 18:00", 86400)} end
    return object {startTime = date("M/d HH:mm", rest - 3600), endTime = date("M/d HH:mm", rest),
                   restSeconds = rest, machineLevel = 1, difficulty = 0}
end

function centerTop()
    local center, list = player.center, {}
    for place, it in ipairs(machines) do
        local level, difficulties = place - 1, {}
        for difficulty = 0, 3 do
            difficulties[difficulty + 1] = object {difficulty = difficulty, missions = missions(level, difficulty)}
        end
        list[place] = object {
            level = level, name = it[1], description = it[2], speed = ("%d〜%dkm/h"):format(it[3], it[4]), breakingBall = it[5], specialBall = true,
            released = isReleased(level), releasePt = it[6], releaseRarityRank = 0, difficultyList = difficulties, treasureItem = treasure(level)}
    end
    local mark = (center.total // 1000 + 1) * 1000
    local top = object {
        eventInfo = object {inEventSession = true, endTime = "12/31 15:00", restSeconds = 900000, raGet = true, isOpen = true, storeOpenTime = "10:00"},
        limitMission = limitMission(),
        retryInfo = center.play and object {machineLevel = center.play.machine, difficulty = center.play.difficulty} or object(),
        presentInfo = object {complete = false, enoughPoint = mark, name = reward("money", mark).text},
        myData = centerPlayer(), battingMachineDatas = list, maxLevelList = {object {rarityRank = 17, maxLevel = 70}},
        ra = centerCard(), training = centerTraining(), helpSkill = helpSkills(),
        story = center.story and object {stageId = center.story} or nil}
    center.story = nil  -- told once
    if not center.play then center.hasNewCard = nil end  -- else it is announced after that play
    return top
end

-- A play that was interrupted goes on.
function centerPlay(machine, difficulty)
    local center = centerEnergy()
    local play = center.play
    if play and play.machine == machine and play.difficulty == difficulty then return play end
    if not isReleased(machine) then refuse("このマシーンはまだ使えません") end
    pay("energy", 1, center)
    center.play = object {machine = machine, difficulty = difficulty, balls = 0, score = 0, hit = {}, counts = {0, 0, 0},
                          skills = {}, lasting = {0, 0, 0, 0, 0, 0}, targets = 0, homeruns = 0, hits = 0, treasures = 0,
                          doubled = machine == 1 and difficulty == 0 and doubledFor() > 0}
    return center.play
end

function centerEvent(play)
    local it = machines[play.machine + 1]
    return object {
        battingMachine = object {machineType = play.machine, difficulty = play.difficulty, baseSpeedMin = it[3] + 3 * play.difficulty,
                                 baseSpeedMax = it[4] + 3 * play.difficulty, breakingBall = it[5],
                                 specialBall = object {normal = 85 - 10 * play.difficulty, hide = 5 + 5 * play.difficulty, fake = 10 + 5 * play.difficulty}},
        upPercentage = 10, homerunBaseScore = 100, hitTargetScore = 50, limitMission = play.doubled, missions = missions(play.machine, play.difficulty),
        restartData = object {alreadyStart = play.balls > 0, eventScore = play.score, ballCount = play.balls, useSkill = play.skills,
                              skill_EnableCount = play.lasting, missionCount = play.counts, clearTarget = play.hit},
        helpSkill = helpSkills(), targetData = targets(play.machine, play.difficulty)}
end

-- A pitch of the play, as the cage tells it. The tenth ends it.
function centerPitch(play, sent)
    local wall = targets(play.machine, play.difficulty)
    local worth, code = play.doubled and 2 or 1, tonumber(sent.ht)
    local hits = tonumber(sent.targetHitCount) or 0
    assert(hits == #split(sent.targetIds), "these aren't as many targets as were hit")
    for _, number in ipairs(split(sent.targetIds)) do
        local target = wall[number + 1]
        if target then
            play.hit[#play.hit + 1] = number
            for row, mission in ipairs(missions(play.machine, play.difficulty)) do
                if mission.type == 0 or target.star then play.counts[row] = play.counts[row] + 1 end
            end
        end
    end
    local points = code == 3 and 100 or code >= 2 and 50 or 0
    play.score = play.score + worth * (points + 50 * hits)
    for id, flag in pairs {[0] = "useAntiHideBall", [2] = "useForceCenter", [3] = "useForceHippari", [4] = "useForceNagashi", [5] = "useHighSpeedSwing"} do
        if yes(sent[flag]) then
            if play.lasting[id + 1] == 0 then
                play.skills[#play.skills + 1] = id
                play.lasting[id + 1] = (id == 0 or id == 5) and 3 or 1
            end
            play.lasting[id + 1] = play.lasting[id + 1] - 1
        end
    end
    play.balls, play.targets = play.balls + 1, play.targets + hits
    play.homeruns, play.hits = play.homeruns + (code == 3 and 1 or 0), play.hits + ((code == 2 or code > 3) and 1 or 0)
    play.treasures = play.treasures + (tonumber(sent.treasureHitCount) or 0)
    return play.balls >= 10
end

-- What the play brings: points with their rewards, stars for missions, treasure, and a better card.
function endCenterPlay(play)
    local center = player.center
    center.play = nil
    local before = center.total
    center.total, center.today = center.total + play.score, center.today + play.score
    local won = {}
    for mark = 1000 * (before // 1000 + 1), center.total, 1000 do
        local prize = gain("money", mark)
        prize.pt = mark
        won[#won + 1] = prize
    end
    for row, mission in ipairs(missions(play.machine, play.difficulty)) do
        if not mission.cleared and play.counts[row] >= mission.clearCount then
            center.done[mission.key], center.stars = true, center.stars + 5
        end
    end
    local found = {}
    for number, item in ipairs(treasure(play.machine)) do
        if #found < play.treasures and not item.receipt then
            gain(({"money", "ticket", 3})[number], item.incentive.count)
            center.done[("t%d-%d"):format(play.machine, number)] = true
            found[#found + 1] = item
        end
    end
    local growing, old = trained(trainee), centerCard()
    growing.lv, growing.p1, growing.p2, growing.p3 = growing.lv + 1, growing.p1 + 9, growing.p2 + 7, growing.p3 + 8
    return object {
        result = object {targetCount = play.targets, homerunCount = play.homeruns, hitCount = play.hits},
        incentive = won, treasureInce = found,
        effectParam = object {trainingEffectParam = object {beforeRA = old, afterRA = centerCard()}}}
end
