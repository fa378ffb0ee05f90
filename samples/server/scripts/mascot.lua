-- The mascot's events on top of the season: player.mascot.event is "miracle" for home runs, "miracleSlot" for the
-- slot, or nothing. A won match brings an at-bat.

function names.eventData()
    local mascot = player.mascot
    if not mascot.event then return nil end
    local ends = 1767225540  -- 31 December 2025, a minute before midnight
    if mascot.event == "miracle" then
        local event = mascot.homerun
        local story = event.story
        event.story = nil  -- told once
        return object {miracle = object {
            isLeague = 1, openingStageId = story, schedules = object {endAt = ends}, nextIncentives = {reward("money", 500)},
            parameters = object {currentPoint = event.medals, nextRequiredPoint = 50 - event.medals % 50, isRush = event.isRush,
                                 feverPoint = event.gauge, feverEndAt = now() + 600, highClassOpponentPoint = event.star}}}
    end
    local event = mascot.slot
    local parameters = object {
        currentPoint = event.medals, totalPoint = event.total, feverPoint = event.gauge, rushPoint = event.rushLeft, bonusPoint = event.zoneLeft,
        reels = event.reels, rushMode = event.rush, bonusMode = event.zone, modeAnimation = event.modeAnimation,
        beforeMode = event.beforeMode, gainedPoint = event.gained}
    event.modeAnimation, event.beforeMode, event.gained = 0, 0, 0  -- told once
    return object {miracleSlot = object {
        incentiveEventType = 7, isLeague = 1, schedules = object {endAt = ends}, parameters = parameters,
        nextMedalIncentive = medalStep(event.total), lotteryInfo = boxes()}}
end

-- Rewards of the slot event come at each thousand medals.
function medalStep(total)
    return object {medal = 1000 * (total // 1000 + 1), incentives = {reward("money", 3000)}}
end

-- A full gauge begins the rush.
function startRush()
    local event = player.mascot.slot
    event.rush, event.rushLeft, event.gauge, event.modeAnimation, event.beforeMode = 0, 100, 0, 1, 1
end

-- After a match: a won one brings an at-bat, and each takes a part of the miracle zone, or else of the rush.
function playedForMascot(won)
    local event = player.mascot.slot
    player.mascot.isBatting = won
    if event.zone >= 0 then
        event.zoneLeft = event.zoneLeft - 20
        if event.zoneLeft <= 0 then event.zone, event.beforeMode = -1, 3 end
    elseif event.rush >= 0 then
        event.rushLeft = event.rushLeft - 50
        if event.rushLeft <= 0 then event.rush, event.beforeMode = -1, 2 end
    end
end

-- What the opponent's view gets instead of an opponent after a won match, until the at-bat has a result.
function atBatIsDue()
    local mascot = player.mascot
    if not mascot.event or not mascot.isBatting then return nil end
    return object {eventData = object {[mascot.event] = object {isBatting = true}}}
end

-- It has one.
function endAtBat()
    player.mascot.isBatting, player.mascot.challenge = false, player.mascot.challenge + 1
end

-- A challenge; every second one has a star more, up to three.
function names.challenge()
    local stars = 1 + (player.mascot.challenge + 1) // 2 % 3
    return object {
        star = stars, medalNum = 10 * stars, climax = stars == 3, rainbow = stars == 3,
        homurunIncentives = {reward("money", 500 * stars)}, pitcherSetting = object {ballSpeedMin = 110, ballSpeedMax = 130},
        user = challengeTeam(player.user.id), targetUser = challengeTeam(player.pennant.opponent)}
end

-- Boxes: player.mascot.box.drawn counts the draws of each prize. The first ten boxes come once, then three others go round.
local lastGrade, loopA, loopC = 10, 11, 13
local prizes = {{rank = 1, count = 1, what = "bc", many = 3}, {rank = 1, count = 1, what = "ticket", many = 2},
                {rank = 2, count = 2, what = "money", many = 5000}, {rank = 3, count = 4, what = "spirits", many = 10},
                {rank = 4, count = 12, what = "mate", many = 5}}
local loopPrizes = {{rank = 1, count = 1, what = "mate", many = 30}, table.unpack(prizes)}

local function prizesOf(box) return box < loopA and prizes or loopPrizes end

local function prizeId(box, place) return box * 100 + place end

-- All prizes of a box, or its first prizes.
function boxPrizes(box, onlyFirst)
    local rows = {}
    for place, prize in ipairs(prizesOf(box)) do
        if prize.rank == 1 or not onlyFirst then
            local id = prizeId(box, place)
            local own = player.mascot.box
            local drawn = own.id > box and box <= lastGrade and prize.count or own.drawn[tostring(id)] or 0
            rows[#rows + 1] = object {
                boxId = box, rank = prize.rank, lotIncentiveId = id, count = prize.count, acquired = drawn,
                finished = drawn >= prize.count, incentives = {reward(prize.what, prize.many)}}
        end
    end
    return rows
end

function names.userGachaData()
    local box = player.mascot.box.id
    return object {boxId = box, isLoopBox = box >= loopA, lotteryPoint = player.mascot.slot.medals}
end

function boxes()
    local first = {}
    for box = 1, loopC do
        for _, prize in ipairs(boxPrizes(box, true)) do first[#first + 1] = prize end
    end
    return object {gachaData = object {eventType = 7, title = "トッボのボックスガチャ", hasStep = true, price = 100, pointName = "トッボメダル"},
                   userGachaData = names.userGachaData(), incentives = first}
end

-- Draws so many prizes of the player's box, as long as there are some: a row for each.
function drawPrizes(count)
    local own, rows = player.mascot.box, {}
    for draw = 1, count do
        local left = {}
        for place, prize in ipairs(prizesOf(own.id)) do
            for _ = 1, prize.count - (own.drawn[tostring(prizeId(own.id, place))] or 0) do left[#left + 1] = place end
        end
        if #left == 0 then break end
        local place = left[turn("box", 97) * 31 % #left + 1]
        local prize, id = prizesOf(own.id)[place], prizeId(own.id, place)
        local drawn = (own.drawn[tostring(id)] or 0) + 1
        own.drawn[tostring(id)] = drawn
        if prize.rank == 1 then own.stamps[#own.stamps + 1] = id end
        rows[draw] = object {boxId = own.id, rank = prize.rank, lotIncentiveId = id, count = prize.count, acquired = drawn,
                             finished = drawn >= prize.count, incentives = {gain(prize.what, prize.many)}}
    end
    return rows
end

function nextBox()
    local own = player.mascot.box
    own.id = own.id == loopC and loopA or own.id + 1
    for place in ipairs(prizesOf(own.id)) do own.drawn[tostring(prizeId(own.id, place))] = nil end
end

-- What has still to be shown: stamps, then the next box.
function takeAnimation()
    local own, rows = player.mascot.box, {}
    if #own.stamps == 0 then return rows end
    rows[1] = object {key = 1, value = own.stamps}
    own.stamps = {}
    for place, prize in ipairs(prizesOf(own.id)) do
        if prize.rank == 1 and (own.drawn[tostring(prizeId(own.id, place))] or 0) < prize.count then return rows end
    end
    nextBox()
    rows[2] = object {key = 2, value = {own.id}}
    return rows
end

-- Rankings of both events, by medals.
function mascotRanking(medals)
    local time, rows = date("MM/ddHH:mm"), {}
    local inside = player.league and ranking(medals, 2 * medals + 1000, player.league.members) or {}
    for rank, each in ipairs(inside) do rows[rank] = object {medal = each.point, rank = rank, user = each} end
    local leagues, own = leagueRanking(83000, 7000)
    local top = object {guildRank = own.rank, time = time, rankingList = leagues}
    return object {
        myRecord = object {medal = medals, isLeague = player.league ~= nil, guildRank = own.rank, guildRankMedal = own.point, user = person(player.user.id)},
        guildGroupRanking = object {userRank = rankIn(inside) or 0, time = time, rankingList = rows}, topGuildRanking = top, guildRanking = top,
        rankingRewards = object {time = time, rewards = {
            object {headR = 1, tailR = 1, borderText = "", incentive = {
                reward("bc", 10), reward("ticket", 5), reward("money", 50000), reward("spirits", 100), reward("mate", 30), reward(1, 3)}},
            object {headR = 2, tailR = 10, borderText = "", incentive = {reward("bc", 3)}},
            object {headR = 11, tailR = 100, borderText = "", incentive = {reward("money", 5000)}}}}}
end
