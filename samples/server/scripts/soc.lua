-- The special order cup. player.soc.stage: 0 the group, 1 its post season, 2 to 5 the rounds of the tournament.

cupName = "真夏杯"

-- Only what the cup reads: `gameview trial` plays visits for each member of a reply.
local function side(id, isHome, streak, rank)
    local user = person(id)
    return object {userId = user.id, teamId = user.team, name = user.name, isHome = isHome, win = streak, ranking = rank,
                   fans = 1200 + id % 10 * 345, battlePoint = teamStrength(id)}
end

-- One of player.soc.battles with the results of its matches.
function socBattle(id)
    local known = player.soc.battles[math.tointeger(tonumber(id))] or error(("there is no battle %s of the cup"):format(id), 2)
    local results = {}
    for place, each in ipairs(known.matches) do results[place] = matchResult(each) end
    return object {
        battleId = math.tointeger(tonumber(id)), matchNo = known.no, startDate = date("yyyy/MM/dd (ddd)", 86400 * known.day), startTime = known.time,
        waitTime = 3600, player = side(player.user.id, known.isHome, 2, 2), opponent = side(known.opponent, not known.isHome, 1, 4),
        result = results}
end

-- The battles of a day that were played, the last one first; and the one to come.
function socBattles(day)
    local played, nextOne = {}, nil
    for id, known in pairs(player.soc.battles) do
        if known.day == day then
            if #known.matches > 0 then played[#played + 1] = math.tointeger(tonumber(id)) else nextOne = id end
        end
    end
    table.sort(played, function(a, b) return a > b end)
    return played, nextOne
end

-- Today's battles whose time has come are played.
function socPlay()
    for id, known in pairs(player.soc.battles) do
        if known.day == 0 and #known.matches == 0 and known.time <= date("HH:mm") then
            local match = 910 + math.tointeger(tonumber(id)) % 10
            player.matches[match] = object {opponent = known.opponent, kind = "cup", isHome = known.isHome, won = turn("cup", 2) == 1}
            known.matches, player.soc.unseen = {match}, match
        end
    end
end

-- "20250415" as days from today
function socDay(monthDay)
    for day = 0, -40, -1 do
        if date("yyyyMMdd", 86400 * day) == tostring(monthDay) then return day end
    end
    return 1
end

function socRule(day, shown)
    return object {
        monthDay = date("yyyyMMdd", 86400 * day), date = date(shown or "M/d", 86400 * day),
        mainRule = "本塁打を打つと総戦力が上がる", subRule = {"左打者の打撃が10上がる", "パ・リーグの選手は走力が5上がる", "コスト200まで"}}
end

-- A final of three matches between others, made up for a cup and a class.
function socFinal(cup, class, first, second)
    local results = {}
    for place, won in ipairs {true, cup % 2 == 0, true} do
        if place == 3 and cup % 2 == 0 then break end
        local id = 100000 + cup * 1000 + class * 10 + place
        player.matches[id] = object {host = first, opponent = second, kind = "cup", isHome = true, won = won}
        results[place] = matchResult(id)
    end
    return object {
        battleId = cup * 100 + class, matchNo = 7, startDate = "2025/03/30 (日)", startTime = "20:00",
        player = side(first, true, 5, 1), opponent = side(second, false, 4, 2), result = results}
end
