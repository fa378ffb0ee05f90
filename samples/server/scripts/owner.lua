-- The event in which the player owns a club. A year is a week of exhibition games, three weeks of the
-- pennant race, a week each of the climax and the Japan series, and four days off. In the climax series the
-- second and the third play for a game against the first. Each training,
-- contract or game takes a day and a point of energy.

local league = {9, 12, 4, 1, 3, 2}  -- the player's, by strength
local weeks = {exhibition = {{3, 4}}, pennant = {{4, 1}, {7, 2}, {9, 4}}, climax = {{10, 2}}, japan = {{10, 4}}, off = {{11, 1}}}
local battleDays = {exhibition = {[2] = true, [4] = true, [6] = true}, pennant = {[2] = true, [3] = true, [5] = true, [6] = true},
                    climax = {[2] = true, [4] = true}, japan = {[1] = true, [2] = true, [3] = true, [4] = true, [5] = true, [6] = true, [7] = true}, off = {}}
local events = {exhibition = 1, climax = 2, japan = 3}
local mark = 100000000  -- each so much there is a reward

-- Who is in the team at the start: by slot, with the place on the field. Later ids are the bench.
local starters = {301, 302, 303, 304, 305, 306, 307, 308, 309, [12] = 212, [13] = 213, [14] = 214, [15] = 215, [16] = 216, [17] = 217, [20] = 220, [22] = 222, [23] = 223}
local bench = {310, 311, 324, 325, 326, 221}
local offers = {337, 331, 332, 201, 202, 705, 712, 716}

-- The player as the event knows him.
local function sign(id, slot)
    local one = card(id)
    local grades = object()
    for place = 1, 9 do grades[place] = one.chara.mainPos < 11 and 1 + (id + place) % 3 or nil end
    return object {
        userEMCId = 7000 + id, charaId = id, pforileId = one.prof.id, name = one.chara.name, teamId = one.chara.team, level = one.lv,
        levelRate = 20 + id % 40, seasonId = one.chara.season, photoVersion = 1, positions = one.chara.positions, lineups = grades,
        salary = 1000000 * (6 + one.chara.rarityRank), paramList = {one.p1 // 4, one.p2 // 4, one.p3 // 4}, lineup = slot or 0,
        pos = slot and slot < 10 and one.chara.mainPos or 0, condition = 1 + (id * 7 + 2) % 5, popular = 40 + id % 30,
        mainPos = one.chara.mainPos, rarityRank = one.chara.rarityRank}
end

function ownerTeam()
    local owner = player.owner
    if #owner.players == 0 then
        for slot, id in pairs(starters) do
            local isGap = false
            for _, gap in ipairs(owner.gaps) do isGap = isGap or gap == slot end
            owner.players[#owner.players + 1] = sign(id, not isGap and slot or nil)
        end
        for _, id in ipairs(bench) do owner.players[#owner.players + 1] = sign(id) end
        for _, one in ipairs(owner.players) do
            if owner.condition == 1 then one.condition = 1 end
        end
    end
    return owner.players
end

function ownerPlayer(id)
    for _, one in ipairs(ownerTeam()) do
        if one.userEMCId == id or one.charaId == id then return one end
    end
end

function ownerStrength()
    local total = 0
    for _, one in ipairs(ownerTeam()) do
        if one.lineup > 0 then total = total + one.paramList[1] + one.paramList[2] + one.paramList[3] end
    end
    return total
end

-- Whom he could sign; in the off season also his own, for another year.
function ownerOffers(feature)
    if feature == 2 then return ownerTeam() end
    local found = {}
    for _, id in ipairs(offers) do
        if not ownerPlayer(id) then found[#found + 1] = sign(id) end
    end
    return found
end

-- As a dugout shows his card.
function ownerCard(id)
    local known = ownerPlayer(id) or sign(id - 7000)
    local shown = card(known.charaId)
    shown.id, shown.lineup, shown.pos = tostring(known.userEMCId), known.lineup, known.pos
    shown.p1, shown.p2, shown.p3 = table.unpack(known.paramList)
    shown.chara.lineups = known.lineups
    return shown, known
end

-- A pennant race until now, for a record: against whom the owner has played, his runs and theirs.
function ownerSeason(wins, losses)
    local season = {}
    for game = 1, wins + losses do
        season[game] = {league[game % 5 + 2], game <= wins and 4 or 1, 2}
    end
    return season
end

-- The clubs in order. On each day on which the owner has played, the others have played two games: mostly the stronger club wins.
function ownerTable()
    local own, rows, clubs, places = player.user.team, {}, {}, {}
    for place, team in ipairs(league) do
        rows[place] = object {teamId = team, win = 0, loss = 0, goalDiff = 0}
        clubs[team], places[team] = rows[place], place
    end
    local function count(club, other, runs, theirs)
        if runs > theirs then
            club.win, other.loss = club.win + 1, other.loss + 1
        elseif runs < theirs then
            club.loss, other.win = club.loss + 1, other.win + 1
        end
        club.goalDiff, other.goalDiff = club.goalDiff + runs - theirs, other.goalDiff + theirs - runs
    end
    for day, game in ipairs(player.owner.season) do
        count(clubs[own], clubs[game[1]], game[2], game[3])
        local others = {}
        for _, team in ipairs(league) do
            if team ~= own and team ~= game[1] then others[#others + 1] = clubs[team] end
        end
        count(others[1], table.remove(others, day % 3 + 2), day % 4 == 0 and 2 or 5, 3)
        count(others[2], others[3], 4, day % 3 == 0 and 6 or 1)
    end
    local function rate(club) return club.win / math.max(1, club.win + club.loss) end
    table.sort(rows, function(a, b)
        if rate(a) ~= rate(b) then return rate(a) > rate(b) end
        if a.goalDiff ~= b.goalDiff then return a.goalDiff > b.goalDiff end
        return places[a.teamId] < places[b.teamId]
    end)
    return rows
end

local function rank()
    for place, row in ipairs(ownerTable()) do
        if row.teamId == player.user.team then return place end
    end
end

-- The champion of the season rests while the others play their first stage.
local function playsOn(day)
    return battleDays[player.owner.phase][day] and not (player.owner.phase == "climax" and day < 4 and rank() == 1)
end

local function begin(phase, flags)
    local owner = player.owner
    owner.phase, owner.left, owner.day, owner.days, owner.games, owner.flags = phase, #weeks[phase], 1, object(), {}, flags or {}
    owner.month, owner.week = table.unpack(weeks[phase][1])
    if phase == "off" then owner.left = 4 end
end

local function nextWeek()
    local owner = player.owner
    for place, week in ipairs(weeks[owner.phase]) do
        local after = weeks[owner.phase][place + 1]
        if week[1] == owner.month and after then
            owner.month, owner.week, owner.day, owner.days = after[1], after[2], 1, object()
            return
        end
    end
    if owner.phase == "exhibition" then
        owner.season = {}
        begin("pennant")
    elseif owner.phase == "pennant" then
        if rank() <= 3 then begin("climax", {1, 3}) else begin("off", {1}) end
    else  -- whoever loses in the climax series doesn't see the end of its week
        begin("japan", {4})
    end
end

-- A day has passed. `what` is the number of what was done on it.
function passDay(what, game)
    local owner = player.owner
    owner.days[tostring(owner.day)] = object {what = what, game = game}
    owner.day = owner.day + 1
    if owner.phase == "off" then
        owner.left = owner.left - 1
        if owner.left > 0 then return end
        owner.year = owner.year + 1
        return begin("exhibition", #ownerTeam() < 24 and {2, 9} or {2})
    end
    if owner.day > 7 then nextWeek() end
end

local refresh = refresher(1800)
function spendOwnerEnergy()
    refresh(player.owner)
    pay("energy", 1, player.owner)
end

-- Pays what a game or a title brings.
function earn(sum)
    player.owner.fund, player.owner.total = player.owner.fund + sum, player.owner.total + sum
end

local function rewardAt(step)
    local what = ({"money", 3, "ticket", "bc"})[step % 4 + 1]
    return what, what == "money" and 10000 or 1
end

local function incentives(step)
    local won = reward(rewardAt(step))
    return object {type = 1, eventMIId = step, requiredPoint = step * mark, loopIndex = 0, band = {},
                   incentives = {object {type = 1, id = step, text = won.text, count = won.count, imgPath = won.imgPath}}}
end

-- The rewards since the last time, which are his now.
function reachedRewards()
    local owner, found = player.owner, {}
    while owner.total >= (owner.rewarded + 1) * mark do
        owner.rewarded = owner.rewarded + 1
        gain(rewardAt(owner.rewarded))
        found[#found + 1] = incentives(owner.rewarded)
    end
    return found
end

function nextReward() return {incentives(player.owner.rewarded + 1)} end

function ownerEvent() return object {ver = "1", eventStatus = player.owner.isOver and 9 or 1, openAt = "4/1", closedAt = "12/31", boardEventType = 36, greetingMaxCount = 10} end

function ownerRecord()
    local owner, batters, pitchers = player.owner, 0, 0
    local seconds = refresh(owner)
    for _, one in ipairs(ownerTeam()) do
        if one.mainPos < 11 then batters = batters + 1 else pitchers = pitchers + 1 end
    end
    return object {
        userId = player.user.id, teamId = player.user.team, currentFund = owner.fund, totalFund = owner.total,
        currentCalender = object {year = owner.year, month = owner.month, week = owner.week, dayIndex = owner.day}, currentScheduleId = owner.day,
        energy = owner.energy, energyRefreshSeconds = seconds, remainingGreetingCount = owner.greetings,
        seasonStatus = (owner.phase == "exhibition" or owner.phase == "pennant") and 1 or 0, scheduleEvent = events[owner.phase] or 0,
        availablePlayers = {math.max(0, 16 - batters), math.max(0, 12 - pitchers)},
        canContinue = owner.begun, canInitialStart = true, remainingSeasonCount = owner.phase == "off" and owner.left or 0, stageId = 0, now = now()}
end

local function rival(day)
    local others = {}
    for _, team in ipairs(league) do
        if team ~= player.user.team then others[#others + 1] = team end
    end
    local owner = player.owner
    if owner.phase == "japan" then return 5 end
    if owner.phase == "climax" then
        local place, clubs = rank(), ownerTable()
        return clubs[place == 1 and 2 or day < 4 and 5 - place or 1].teamId
    end
    return others[(owner.month + owner.week + day) % #others + 1]
end

function ownerWeek()
    local owner, week = player.owner, {}
    for day = 1, 7 do
        local past, isGame = owner.days[tostring(day)], playsOn(day)
        local game = past and past.game
        week[day] = object {
            scheduleId = day, calender = object {year = owner.year, month = owner.month, week = owner.week, dayIndex = day},
            actionStatus = (owner.phase == "exhibition" and 2 or 0) + (isGame and 1 or 0), actionResult = past and past.what or 0,
            scheduleGameScore = object {opponentTeamId = rival(day), userScore = game and game[1] or 0, opponentScore = game and game[2] or 0,
                                        isUserHomeGame = day % 2 == 0}}
    end
    return week
end

-- Another club's team: cards that nobody else has there.
function rivalTeam()
    local team = {}
    for slot = 1, 9 do team[slot] = sign(700 + rival(player.owner.day) * 4 % 50 + slot, slot) end
    return rival(player.owner.day), team
end

-- A unit of a series: two clubs, and what the owner's game, if it is one, has brought.
local function unit(order, club, other, game)
    local isOther = other == player.user.team
    return object {matchOrder = order, childOrder1 = 0, childOrder2 = 0, teamId1 = club, teamId2 = other,
                   score1 = game and game[isOther and 2 or 1] or 0, score2 = game and game[isOther and 1 or 2] or 0, isFinished = game ~= nil}
end

-- The first stage between the second and the third, which has two units, and the final one.
local function climaxBracket()
    local clubs, games = ownerTable(), player.owner.games
    local place, first, final = rank(), games[1], games[2]
    if place == 1 then first, final = {2, 1}, games[1] end
    local isThird = place == 3 and first[1] > first[2] or place == 2 and first[1] <= first[2]
    local stage = unit(1, clubs[2].teamId, clubs[3].teamId, first)
    return {stage, unit(2, clubs[2].teamId, clubs[3].teamId), unit(3, clubs[1].teamId, clubs[isThird and 3 or 2].teamId, final)}
end

-- Today's game. Two of three are won.
function playOwnerGame()
    local owner, places = player.owner, 0
    local team = rival(owner.day)
    for _, one in ipairs(ownerTeam()) do places = places + (one.lineup > 0 and 1 or 0) end
    if places < 18 then refuse("すべてのポジションに選手をセットしてください", "errorMsg") end
    spendOwnerEnergy()
    local number = turn("ownerGame", 6)
    local phase = owner.phase
    local isSeries = phase == "climax" or phase == "japan"  -- which goes on until somebody has won
    local score = ({{3, 1}, {5, 2}, {1, 4}, {12, 10}, {2, 0}, isSeries and {3, 2} or {2, 2}})[number]
    owner.before = copy(ownerTeam())
    for _, one in ipairs(ownerTeam()) do
        if one.lineup > 0 then
            one.condition = math.max(1, math.min(5, one.condition + (one.charaId + number) % 3 - 1))
            one.popular = one.popular + (score[1] > score[2] and 2 or -1)
            one.levelRate = math.min(100, one.levelRate + 1)
        end
    end
    local won, gained = score[1] > score[2], 1000000 * score[1] + (score[1] > score[2] and 20000000 or 2000000)
    if phase == "pennant" then owner.season[#owner.season + 1] = {team, score[1], score[2]} end
    earn(gained)
    local bracket, wins = {}, 0
    if isSeries then owner.games[#owner.games + 1] = score end
    for _, game in ipairs(owner.games) do wins = wins + (game[1] > game[2] and 1 or 0) end
    if phase == "climax" then
        bracket = climaxBracket()
    elseif phase == "japan" then
        for game = 1, 7 do bracket[game] = unit(game, player.user.team, team, owner.games[game]) end
    end
    local scores = ownerTable()
    if phase == "climax" and not won then
        begin("off", {5})
    elseif phase == "japan" and math.max(wins, #owner.games - wins) == 4 then
        begin("off", {wins == 4 and 7 or 6})
    else
        passDay(2, score)
    end
    if phase == "climax" and #owner.games == 1 and rank() > 1 then
        owner.flags = {8}
    end
    return object {
        userEventData = ownerRecord(), user = object {teamId = player.user.team}, opponentUser = object {teamId = team}, teamScores = scores,
        userGameResultScores = object {winScore = score[1], lossScore = score[2]}, gainedFund = gained, bracket = bracket}
end

-- The team as the dugout has it now: 27 ids by slot, 9 by place on the field.
function ownerLineUp(lineup, pos)
    for _, one in ipairs(ownerTeam()) do one.lineup, one.pos = 0, 0 end
    for slot, id in ipairs(split(lineup)) do
        local one = id ~= 0 and (ownerPlayer(id) or refuse("選手が見つかりません", "errorMsg"))
        if one then one.lineup = slot end
    end
    for place, id in ipairs(split(pos)) do
        local one = id ~= 0 and ownerPlayer(id)
        if one then one.pos = place end
    end
end

-- An offer: from 80 percent on he signs. The club pays him at once.
function offerContract(args, isRenewal)
    local id, rate = math.tointeger(tonumber(args.userEMCId)), tonumber(args.offeringRate)
    local _, one = ownerCard(id)
    local price = ownerWish(one) * rate // 100
    if price >= player.owner.fund then refuse("資金が足りません", "errorMsg") end
    spendOwnerEnergy()
    local hasSigned = rate >= 80
    if hasSigned then
        player.owner.fund = player.owner.fund - price
        if isRenewal then
            one.condition = math.min(5, one.condition + 1)
        else
            player.owner.players[#player.owner.players + 1] = sign(one.charaId)
        end
    end
    passDay(isRenewal and 4 or 5)
    return {isSuccess = hasSigned}
end

function ownerWish(one) return one.salary * one.popular // 50 end

function startOwnerCareer()
    local owner = player.owner
    owner.begun, owner.fund, owner.year, owner.season, owner.players, owner.gaps, owner.condition = true, 200000000, 1, {}, {}, {}, 3
    begin("pennant")
end
