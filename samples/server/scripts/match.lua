-- Matches that the server plays: match(id) gives line-ups, innings and plays, the same each time.
-- player.matches[id] says against whom, who won, and whether the player was at home. With a `host` it is
-- his match instead. `hardened`: by how much one of his players has weakened the others, below 0.

-- Plays: the view's code, and how score books write it
local book = {
    [0] = "投ゴロ", "一ゴロ", "二ゴロ", "三ゴロ", "遊ゴロ", [20] = "投飛", [21] = "捕飛", [22] = "捕邪飛", [23] = "一飛",
    [24] = "一邪飛", [25] = "二飛", [26] = "三飛", [27] = "三邪飛", [28] = "遊飛", [40] = "中飛", [41] = "右飛", [42] = "右邪飛",
    [43] = "左飛", [44] = "左邪飛", [60] = "投安", [61] = "一安", [62] = "二安", [63] = "三安", [64] = "遊安", [65] = "左安",
    [66] = "中安", [67] = "右安", [80] = "左2", [81] = "中2", [82] = "右2", [100] = "左3", [101] = "中3", [102] = "右3",
    [120] = "左本", [121] = "中本", [122] = "右本", [200] = "併殺", [220] = "四球", [240] = "死球", [260] = "犠打",
    [280] = "犠飛", [300] = "三振"}

-- How score books write a play: "遊ゴロ".
function inScoreBook(code) return book[code] or "" end

local doublePlay, walk, hitByPitch, flySacrifice, strikeout, stolen, caught = 200, 220, 240, 280, 300, 320, 321
local grounders, flies = {0, 1, 2, 3, 4}, {20, 21, 22, 23, 24, 25, 26, 27, 28, 40, 41, 42, 43, 44}
local hits = {{60, 61, 62, 63, 64, 65, 66, 67}, {80, 81, 82}, {100, 101, 102}, {120, 121, 122}}

-- Numbers below `most`, in an order that follows from the seed.
local function luck(seed)
    local state = seed * 7919 % 2147483647 + 1
    return function(most)
        state = state * 48271 % 2147483647
        return state // 7 % most
    end
end

-- One at-bat. Moves the runners, and returns the play's code and its runs.
local function atBat(random, bases, outs, key)
    local runs = 0
    local function home(base)
        if bases[base] then runs, bases[base] = runs + 1, nil end
    end
    local function move(from, to) bases[to], bases[from] = bases[from], nil end
    local function one(list) return list[random(#list) + 1] end
    local roll = random(1000)

    if roll < 200 then return strikeout, 0 end
    if roll < 390 then
        if outs < 2 and bases[1] and random(2) == 0 then
            bases[1] = nil
            return doublePlay, 0
        end
        return one(grounders), 0
    elseif roll < 640 then
        if outs < 2 and bases[3] and random(2) == 0 then
            home(3)
            return flySacrifice, runs
        end
        return one(flies), 0
    elseif roll < 740 then  -- a walk pushes on whoever stands in the way
        if bases[1] and bases[2] then home(3) move(2, 3) end
        if bases[1] then move(1, 2) end
        bases[1] = key
        return roll < 732 and walk or hitByPitch, runs
    end

    local reached = roll < 910 and 1 or roll < 960 and 2 or roll < 967 and 3 or 4
    home(3)
    if bases[2] then
        if reached > 1 or random(10) < 6 then home(2) else move(2, 3) end
    end
    if bases[1] then
        if reached > 2 or reached == 2 and random(2) == 0 then home(1) else move(1, reached + 1) end
    end
    if reached == 4 then runs = runs + 1 else bases[reached] = key end
    return one(hits[reached]), runs
end

-- A half inning. `toWin`: with how many runs the side wins at once.
local function half(random, batter, toWin, hasSteals)
    local plays, bases, outs, runs = {}, {}, 0, 0
    local function note(key, code, added, shows)
        local runner, runnerLineup = {}, {}
        for base = 1, 3 do
            if bases[base] and outs < 3 then
                runner[#runner + 1], runnerLineup[#runnerLineup + 1] = base, bases[base]
            end
        end
        plays[#plays + 1] = object {lineup = key, out = outs, runner = runner, runnerLineup = runnerLineup,
                                    event = code, add = added, hitPos = 0, action = shows}
    end
    while outs < 3 and (not toWin or runs < toWin) do
        local key = batter.next
        if hasSteals and bases[1] and not bases[2] and random(14) == 0 then
            local isSafe = random(3) > 0
            bases[1], bases[2] = nil, isSafe and bases[1] or nil
            if not isSafe then outs = outs + 1 end
            note(key, isSafe and stolen or caught, 0, false)
        else
            local inPosition = bases[2] or bases[3]
            local code, added
            local before = copy(bases)
            repeat  -- the run that wins is the last one, unless it is a home run
                bases = copy(before)
                code, added = atBat(random, bases, outs, key)
            until not toWin or runs + added <= toWin or code >= 120 and code < 140
            if code == doublePlay then
                outs = outs + 2
            elseif code < 60 or code == flySacrifice or code == strikeout then
                outs = outs + 1
            end
            runs = runs + added
            local isHit = code >= 60 and code < 140
            note(key, code, added, isHit and added > 0 or code == strikeout and outs == 3 and inPosition ~= nil)
            batter.next = key % 9 + 1
        end
    end
    return plays, runs
end

-- Nine innings; nothing when they end in a tie.
local function play(seed, hasSteals)
    local random = luck(seed)
    local batters = {{next = 1}, {next = 1}}
    local score, detail, total = {object(), object()}, {object(), object()}, {0, 0}
    for inning = 1, 9 do
        for side = 1, 2 do
            local isLast = inning == 9 and side == 2
            if isLast and total[2] > total[1] then
                score[2][9] = 0
                break
            end
            local plays, runs = half(random, batters[side], isLast and total[1] - total[2] + 1 or nil, hasSteals)
            detail[side][inning], score[side][inning] = plays, runs
            total[side] = total[side] + runs
        end
    end
    if total[1] ~= total[2] then return score, detail, total end
end

-- Nine innings of any two teams, the same for each seed: the runs and the plays by side and inning, and the sums.
-- Nobody steals, as the live scores tell of at-bats alone.
function playedGame(seed)
    local score, detail, total
    repeat
        score, detail, total = play(seed)
        seed = seed + 1
    until total
    return score, detail, total
end

-- The side that has won a game; the pitchers who have won and lost it, by the last change of lead; and who has saved it, if
-- somebody has: he ends a game that he entered with a lead of one to three runs. `pitches(side, inning)` tells who pitches.
function decision(detail, pitches)
    local runs, last, lead = {0, 0}, {pitches(1, 1), pitches(2, 1)}, {0, 0}
    local won, winner, loser
    for inning = 1, 9 do
        for side = 1, 2 do
            local other = 3 - side
            local pitcher = pitches(other, inning)
            if detail[side][inning] and pitcher ~= last[other] then
                last[other], lead[other] = pitcher, runs[other] - runs[side]
            end
            for _, each in ipairs(detail[side][inning] or {}) do
                local wasAhead = runs[side] > runs[other]
                runs[side] = runs[side] + each.add
                if not wasAhead and runs[side] > runs[other] then won, winner, loser = side, last[side], pitcher end
            end
        end
    end
    local isSave = last[won] ~= winner and lead[won] > 0 and lead[won] < 4
    return won, winner, loser, isSave and last[won] or nil
end

-- A card as replays show it, with its place in the match.
local function member(id, position)
    local shown = card(id)
    local found = object {
        id = math.tointeger(shown.charaId), position = position, chara = shown.chara, profile = shown.prof, prof = shown.prof,
        reinforce1 = 0, reinforce2 = 0, reinforce3 = 0, rule1 = 0, rule2 = 0, rule3 = 0, applyTeamRule = 0, applySoloRule = 0}
    for n = 1, 3 do
        found["corrected" .. n] = shown["p" .. n]
        found["param" .. n] = math.min(99, shown["p" .. n] // 20)  -- as the ballpark's screen counts
    end
    found.chara.uniform, found.chara.rarityGroup = shown.chara.uniform, "SR"
    found.baseSpeed, found.rangeSpeed = 138, 12
    return found
end

-- The batting order under 1 to 9, pitchers from 11 on; and who pitches in which inning.
local function team(id, starter)
    local lineup, pitchers = object(), object()
    for order = 1, 9 do
        if id == player.user.id then
            local slot = inSlot(order)
            lineup[order] = member(slot.id, slot.pos)
        else
            lineup[order] = member(701 + (id * 7 + order * 13) % 60, order)
        end
    end
    if id == player.user.id then
        lineup[11] = member(starter or inSlot(12).id, 11)
        lineup[12], lineup[13] = member(inSlot(15).id, 12), member(inSlot(17).id, 13)
    else
        lineup[11] = member(201, 11)
    end
    for inning = 1, 9 do
        pitchers[inning] = id ~= player.user.id and 11 or inning < 7 and 11 or inning < 9 and 12 or 13
    end
    return lineup, pitchers
end

-- The match as replays show it: `battleData`, `side` (1: the player bats first) and `own`, his place in
-- each pair, from 1.
function match(id)
    id = math.tointeger(tonumber(id))
    local known = player.matches[id] or error(("there is no match %s"):format(id), 2)
    local own = known.isHome and 2 or 1
    local score, detail, total
    local seed = id * 1000
    repeat
        seed = seed + 1
        score, detail, total = play(seed, true)
    until total and (total[own] > total[3 - own]) == known.won

    local users, lineup, pitchers, point = {}, {}, {}, {}
    for side = 1, 2 do
        local user = side == own and (known.host or player.user.id) or known.opponent
        users[side] = person(user)
        users[side].pref = users[side].prefId
        lineup[side], pitchers[side] = team(user, known.starter)
        local power = teamStrength(user)
        point[side] = object {base = power, cost = 80, guild = 0, team = 0, playerAdd = 900, playerSub = 0, subAdd = 100,
                              subSub = 0, total = power + 1000, hardenedDebuff = side ~= own and known.hardened or 0}
    end
    return object {
        id = id, side = own == 1 and 1 or 0, own = own,
        battleData = object {
            user = users, lineup = lineup, pitchers = pitchers, score = score, total = total, detail = detail, point = point,
            batting = 0, ability = {{"巧打", "粘り"}, {"剛腕"}}}}
end

-- The same match for the 3D field, which has codes of its own: 0 out, 1 to 4 the bases of a hit, 5 a
-- double play. A hit that scores, and a strike-out with runners in position, is a duel.
function fieldMatch(id)
    local played = match(id)
    local data, own = played.battleData, played.own
    for side = 1, 2 do
        for inning, plays in pairs(data.detail[side]) do
            for _, each in ipairs(plays) do
                local code = each.event
                local isHit = code >= 60 and code < 140
                if each.action then
                    local faceoff = {}
                    faceoff[side], faceoff[3 - side] = each.lineup, data.pitchers[3 - side][inning]
                    each.ability = object {
                        id = isHit and 2201 or 2501, name = isHit and "強打" or "剛腕", result = true,
                        side = isHit and side - 1 or 2 - side, match = faceoff}
                end
                if isHit then
                    each.event = code < 80 and 1 or code // 20 - 2
                elseif code == doublePlay then
                    each.event = 5
                elseif code == walk or code == hitByPitch or code == stolen then
                    each.event = nil
                else
                    each.event = 0
                end
            end
        end
    end
    return object {side = own - 1, battleData = data}
end

-- The lines of its result: each at-bat of the batters, the sums of the pitchers.
function matchLines(played, side)
    local data = played.battleData
    local batters, pitchers, homeRuns = {}, {}, {}
    for order = 1, 9 do
        local each = data.lineup[side][order]
        batters[order] = object {name = each.profile.name, average = (".%03d"):format(240 + each.id * 13 % 90), result = {}}
    end
    local sums = {}
    for inning = 1, 9 do
        for _, shown in ipairs(data.detail[side][inning] or {}) do
            local each = batters[shown.lineup]
            if book[shown.event] then each.result[#each.result + 1] = book[shown.event] end
            if shown.event >= 120 and shown.event < 140 then
                homeRuns[#homeRuns + 1] = ("%s %d号"):format(each.name, 1 + data.lineup[side][shown.lineup].id % 20)
            end
        end
        local key = data.pitchers[side][inning]
        local plays = data.detail[3 - side][inning]
        if plays then
            if not sums[key] then
                sums[key] = {0, 0, 0, 0, 0, 0, 0, 0}
                pitchers[#pitchers + 1] = key
            end
            local sum = sums[key]
            for _, shown in ipairs(plays) do
                if shown.event >= 60 and shown.event < 140 then sum[4] = sum[4] + 1 end
                if shown.event == strikeout then sum[5] = sum[5] + 1 end
                if shown.event == walk then sum[6] = sum[6] + 1 end
                sum[7] = sum[7] + shown.add
            end
            if plays[#plays].out == 3 then sum[8] = sum[8] + 1 end
        end
    end
    local won, winner, loser, saver = decision(data.detail, function(of, inning) return data.pitchers[of][inning] end)
    sums[side == won and winner or loser][side == won and 1 or 2] = 1
    if side == won and saver then sums[saver][3] = 1 end
    local lines = {}
    for place, key in ipairs(pitchers) do
        local each = data.lineup[side][key]
        lines[place] = object {name = each.profile.name, average = ("%.2f"):format(card(each.id).rec.avg), result = sums[key]}
    end
    return batters, lines, homeRuns
end

-- A side of the mascot's at-bats: nine batters and the starter.
function challengeTeam(id)
    local lineup, players = team(id), {}
    for order = 1, 9 do players[order] = lineup[order] end
    return object {players = players, pitcher = lineup[11]}
end

-- Score and lines of both teams, the player's under their own names.
function matchResult(id)
    local played = match(id)
    local data, own = played.battleData, played.own
    local other = 3 - own
    local function runs(side)
        local list = {}
        for inning = 1, 9 do list[inning] = data.score[side][inning] end
        return list
    end
    local ownBatters, ownPitchers, ownHomeRuns = matchLines(played, own)
    local batters, pitchers, homeRuns = matchLines(played, other)
    local function who(place)  -- has a mark there: 1 won, 2 lost, 3 saved
        for _, lines in ipairs {ownPitchers, pitchers} do
            for _, each in ipairs(lines) do if each.result[place] > 0 then return each.name end end
        end
        return ""
    end
    return object {
        score = object {
            id = played.id, playerScore = runs(own), opponentScore = runs(other),
            winnerName = who(1), winnerWin = 3, winnerLose = 1, loserName = who(2), loserWin = 2, loserLose = 2,
            saveName = who(3), saveCount = who(3) == "" and 0 or 4,
            playerTeamHomerun = ownHomeRuns, opponentTeamHomerun = homeRuns},
        playerBattlePoint = data.point[own].base, playerAbiPoint = 900, playerDebuffedPoint = 0,
        opponentBattlePoint = data.point[other].base, opponentAbiPoint = 400, opponentDebuffedPoint = 0,
        playerBatterResult = ownBatters, opponentBatterResult = batters,
        playerPitcherResult = ownPitchers, opponentPitcherResult = pitchers}
end
