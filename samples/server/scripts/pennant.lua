-- The season's starters pitch in turn: player.pennant.rotation has their slots, `next` says who is next, from 0.

-- Ends the rests of that many starters, of all without a number; the next one comes first. Returns their
-- places in the rotation, with commas.
function endRests(count)
    local pennant, ended = player.pennant, {}
    for i = 0, #pennant.rotation - 1 do
        local place = (pennant.next + i) % #pennant.rotation
        local starter = inSlot(pennant.rotation[place + 1])
        local isResting = starter and starter.recoverAt < "9999" and starter.recoverAt > date()
        if isResting and (not count or #ended < count) then
            starter.recoverAt = "9999/01/01 00:00:00"
            ended[#ended + 1] = place
        end
    end
    return table.concat(ended, ",")
end

function names.nowClass() return player.pennant.nowClass end

-- Race points with which a class ends: above the first the next one begins, below the second the one before.
function classBorders(class) return 700 + 200 * class, 300 + 200 * class end

-- The days of a week, from Monday on: 0 this one, -1 the last. Results of days that are over are made up.
function week(which)
    local today = ({["月"] = 0, ["火"] = 1, ["水"] = 2, ["木"] = 3, ["金"] = 4, ["土"] = 5, ["日"] = 6})[date("ddd")]
    local days, season = {}, player.pennant
    for day = 0, 6 do
        local from = day - today + 7 * which
        local won, lost = (day * 3 + 5 + which) % 6, (day * 2 + 4) % 5
        if from == 0 then won, lost = season.wonToday, 1 end
        days[day + 1] = object {
            dateTime = date("yyyy-MM-dd", 86400 * from), dateClass = from > 0 and 0 or season.nowClass,
            dateWinCount = from > 0 and 0 or won, dateLoseCount = from > 0 and 0 or lost,
            dateRacePoint = from > 0 and 0 or from == 0 and season.gained or 20 * won - 18 * lost}
    end
    return days
end

-- The starters as the season's top shows them.
function rotation()
    local starters = {}
    for place, slot in ipairs(player.pennant.rotation) do
        local starter = inSlot(slot)
        local rest = 0
        if starter.recoverAt < "9999" and starter.recoverAt > date() then rest = secondsUntil(starter.recoverAt) end
        starters[place] = object {name = starter.prof.name, imgUrl = picture(starter), restSec = rest,
                                  isSelect = place == player.pennant.next + 1}
    end
    return starters
end

-- From now to a time of the next day at most, like "2025/04/16 18:00:00".
function secondsUntil(time)
    local function seconds(text)
        local day, hour, minute, second = text:match("(%d+) (%d+):(%d+):(%d+)$")
        return ((day * 24 + hour) * 60 + minute) * 60 + second
    end
    local left = seconds(time) - seconds(date())
    return math.tointeger(left > 0 and left or left + 86400)
end

-- Matches that count for the race today. The mascot's events don't limit them.
function matchesLeft() return player.mascot.event and 99999 or player.pennant.left end

function teamStrength(id) return id == player.user.id and strength() or 88000 + id % 7 * 4300 end

-- A side of the opponent's view and of the results.
function seasonTeam(id, more)
    local season, isPlayer = player.pennant, id == player.user.id
    local found = person(id, {
        nowClass = season.nowClass, isBrixaClass = false,
        pitcherName = isPlayer and inSlot(season.rotation[season.next + 1]).prof.name or "佐伯 隼人",
        battlePower = teamStrength(id),
        racePoint = isPlayer and season.racePoint or 1100 + id % 9 * 20,
        winCount = isPlayer and season.winCount or 9 + id % 5, loseCount = isPlayer and season.loseCount or 8})
    found.userId, found.imgUrl = tostring(id), isPlayer and found.imgUrl or picture(card(id - 1300), "leader")
    for member, value in pairs(more or {}) do found[member] = value end
    return found
end

function drawOpponent()
    local before = player.pennant.opponent
    repeat player.pennant.opponent = opponent() until player.pennant.opponent ~= before
end

-- The opponent and what is at stake, for "match" and "change".
function matching()
    local season = player.pennant
    return object {
        money = player.user.money, changeMoney = 300, battleCount = matchesLeft(), winBasePoint = 20, loseBasePoint = 8,
        player = seasonTeam(player.user.id, {isHome = true}), opponent = seasonTeam(season.opponent, {isHome = false}),
        chart = {statusRange = 60, playerStatus = {30, 40, 20, 35, 25, 50}, playerStatusBV = {35, 45, 25, 40, 30, 55},
                 opponentStatus = {25 + season.opponent % 5 * 4, 30, 40, 20, 45, 30}}}
end

-- The starter learns a sub ability, if he has room. Returns what the match's result tells of it.
local function learn(starter)
    local known = starter.subAb
    for slot = 1, 5 do
        if known["ab" .. slot] == 0 then
            known["ab" .. slot], known["abn" .. slot], known.lv = 2510 + slot, "粘投★" .. slot, known.lv + 1
            local shown = starter.chara
            return object {
                player = {id = starter.charaId, ucId = starter.id, name = shown.name, season = shown.season, team = shown.team,
                          pv = shown.pv},
                subAbility = {id = 2510 + slot, name = "粘投", full = "粘投★" .. slot, effectText = "制球と変化が上がる",
                              triggerText = "走者を背負ったとき"},
                ucSubAbility = copy(known)}
        end
    end
end

-- Plays a match, won and lost in turn, and returns its id. The starter then rests for six hours. `kind`: 103
-- is free, the others count for the race.
function playSeasonMatch(opponent, kind)
    local season, isFree = player.pennant, kind == 103
    local id = 501
    while player.matches[id] do id = id + 1 end
    local starter = inSlot(season.rotation[season.next + 1])
    local won = turn("season", 2) == 1
    local points = isFree and 0 or won and 20 or -8
    player.matches[id] = object {opponent = opponent, kind = isFree and "free" or "race", isHome = id % 3 ~= 0, won = won,
                                 points = points, day = date("yyyyMMdd"), starter = starter.id,
                                 learn = not won and learn(starter) or nil, rewards = {gain("money", won and 500 or 100)},
                                 bonus = won and {gain("spirits", 10)} or nil,
                                 medals = season.medals and {object {medal = season.medals, incentives = {gain("spirits", 10), gain("ticket")}}}}
    playedForMascot(won)
    starter.recoverAt = date("yyyy/MM/dd HH:mm:ss", 6 * 3600)
    season.next = (season.next + 1) % #season.rotation
    if isFree then return id end

    if not player.mascot.event then season.left = season.left - 1 end
    season.racePoint, season.gained = season.racePoint + points, season.gained + points
    season.streak = won and season.streak + 1 or 0
    if won then season.winCount, season.wonToday = season.winCount + 1, season.wonToday + 1 end
    if not won then season.loseCount = season.loseCount + 1 end
    table.insert(season.history, object {racePoint = season.racePoint, type = 1, dateTime = date("yyyy-MM-dd HH:mm:ss")})
    if #season.history > 8 then table.remove(season.history, 1) end

    local promotion, demotion = classBorders(season.nowClass)
    local change = season.racePoint >= promotion and 1 or season.racePoint < demotion and -1 or 0
    season.nowClass = season.nowClass + change
    season.news = season.news or object()
    if change ~= 0 then season.news.classDiff = change end
    if season.streak == 10 then season.news.reachedMaxWinCons = true end
    return id
end

-- Rankings

function rankingStatus()
    local season = player.pennant
    local promotion, demotion = classBorders(season.nowClass)
    return object {userSummary = person(player.user.id), currentClass = season.nowClass, promoteBorder = promotion,
                           demoteBorder = demotion, rankInfo = {rank = rankAmong(season.racePoint, 1500), point = season.racePoint, winCount = season.winCount,
                                                                loseCount = season.loseCount}}
end

-- So many places from that one on. The best of the others has `best`.
function rankingPage(from, count, best)
    local rows, season = {}, player.pennant
    for place, each in ipairs(ranking(season.racePoint, best)) do
        if place > count then break end
        local isPlayer = each.id == player.user.id
        rows[place] = object {
            userSummary = each, leaderThumbPath = each.thumbPath,
            rankInfo = {rank = from + place - 1, point = isPlayer and from == 1 and season.racePoint or math.max(0, each.point - from),
                        winCount = isPlayer and season.winCount or 30 - place // 2, loseCount = isPlayer and season.loseCount or 4 + place // 2}}
    end
    return object {notice = "", ranking = rows}
end
