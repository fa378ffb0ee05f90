-- The day's games, played pitch by pitch as the clock goes. player.live.games has them with their seconds from the
-- program's start; all else follows from the seed.

local started, pitchSeconds, pauseSeconds = now(), 3, 5

-- match.lua's plays → how the live scores count: result and fielder, whom the score book names first
local fielders = {["投"] = 1, ["捕"] = 2, ["一"] = 3, ["二"] = 4, ["三"] = 5, ["遊"] = 6, ["左"] = 7, ["中"] = 8, ["右"] = 9}
local others = {[200] = {60, 6}, [220] = {13, 0}, [240] = {12, 0}, [280] = {11, 8}, [300] = {52, 0}}
local function resultOf(code)
    if others[code] then return table.unpack(others[code]) end
    local text = inScoreBook(code)
    local result = code < 20 and 56 or code >= 60 and code // 20 - 2 or text:find("邪") and 55 or 54
    return result, fielders[text:match(utf8.charpattern)]
end

-- What each pitch was: 1 a ball, 4 and 5 strikes, 8 a foul, 12 in play
local counts = {{12}, {4, 12}, {1, 8, 12}, {1, 4, 1, 8, 12}}
local function pitchesOf(result, seed)
    local codes = result == 52 and {4, 1, 8, 5} or result == 13 and {1, 4, 1, 1, 1} or result == 12 and {4, 1} or counts[seed % 4 + 1]
    local thrown = {}
    for seq, code in ipairs(codes) do
        local luck = seed * 31 + seq * 17
        local isBall = code == 1
        thrown[seq] = object {seq = seq, breaking = ({1, 3, 2, 8, 1, 9})[luck % 6 + 1], speed = 122 + luck * 7 % 30, result = code,
                              x = isBall and (luck % 2 == 0 and 5 or 17) or 8 + luck % 7, y = isBall and 3 + luck % 8 or 4 + luck % 5}
    end
    return thrown
end

local function memberId(team, order) return team * 100 + order end
local function memberCard(id) return card(701 + (id // 100 * 7 + id % 100 * 13) % 60) end
local function era(id) return ("%.2f"):format(1.8 + id % 30 / 10) end
local function memberName(id) return (memberCard(id).chara.name:gsub(" ", "")) end

local function pitcherOf(game, side, inning)  -- who pitches to that side
    return memberId(side == 1 and game.home or game.visit, inning < 8 and 11 or 12)
end

-- All at-bats of a game in order, each with the seconds after which it begins.
local known = {}
local won, lost, saved = 10, 11, 12  -- as pitchers are marked
local function atBats(game)
    if known[game.id] then return known[game.id] end
    local _, detail = playedGame(game.seed)
    local list, at = {}, 0
    for inning = 1, 9 do
        for side = 1, 2 do
            for _, play in ipairs(detail[side][inning] or {}) do
                local result, position = resultOf(play.event)
                local pitches = pitchesOf(result, game.seed + #list)
                list[#list + 1] = {inning = inning, side = side, order = play.lineup, result = result, position = position, runs = play.add,
                                   outs = play.out, runner = play.runner, runnerLineup = play.runnerLineup, pitches = pitches, at = at}
                at = at + #pitches * pitchSeconds + pauseSeconds
            end
        end
    end
    list.seconds = at
    local _, winner, loser, saver = decision(detail, function(side, inning) return pitcherOf(game, 3 - side, inning) end)
    list.decided = {[winner] = won, [loser] = lost, [saver or 0] = saved}
    known[game.id] = list
    return list
end

local function figures(game, side)
    local team, rows = side == 1 and game.visit or game.home, {}
    for order = 1, 9 do
        local id = memberId(team, order)
        rows[id] = object {playerId = id, name = memberName(id), type = 1, battingHand = id % 3 + 1, pitchingHand = 1, playing = true, lineup = order,
                           positions = {({8, 4, 6, 3, 7, 9, 5, 2, 10})[order]}, avg = (".%03d"):format(230 + id * 13 % 100), atBats = 0, hits = 0, rbi = 0}
    end
    for index = 1, 2 do
        local id = memberId(team, 10 + index)
        rows[id] = object {playerId = id, name = memberName(id), type = 0, pitchingHand = id % 2 + 1, pitchingIndex = index, era = era(id),
                           outs = 0, balls = 0, hitsAllowed = 0, strikeOuts = 0, walks = 0, runsAllowd = 0, isUsed = index == 1}
    end
    return rows
end

-- A pitcher's season, today's game included when it has ended.
local function season(live, id)
    local team, isStarter, today = id // 100, id % 100 == 11, live.info.status == 3 and atBats(live.game).decided[id]
    return {era = era(id), wins = (isStarter and team % 4 or team % 2) + (today == won and 1 or 0),
            losses = (team + 1) % 3 + (today == lost and 1 or 0), saves = (isStarter and 0 or team % 6) + (today == saved and 1 or 0)}
end

-- The day that the screens show: as late in the season as the standings are.
local function liveDate() return started + 86400 * player.live.later end

local function isOn(info) return info.status == 2 or info.status == 21 end

-- The game as it stands: everything that any reply tells of it.
local function state(game)
    local seconds = math.min(now() - started - game.from, game.suspended or math.huge)
    local live = {game = game, runs = {0, 0}, hits = {0, 0}, errors = {0, 0}, cells = {{}, {}}, plays = {}, rows = {figures(game, 1), figures(game, 2)}, news = {}}
    local info = object {startAt = liveDate() + game.from, endAt = 0, stadium = game.stadium, type = 1, status = game.cancelled and 10 or seconds < -60 and 0 or 1,
                         inning = 0, top = true, balls = 0, strikes = 0, outs = 0, batter = 0, base1 = 0, base2 = 0, base3 = 0}
    live.info = info
    if game.cancelled or seconds < 0 then return live end
    local list = atBats(game)
    info.status = seconds >= list.seconds and 3 or seconds == game.suspended and 21 or 2
    for place, each in ipairs(list) do
        if each.at > seconds then break end
        local side, thrown = each.side, math.min(#each.pitches, (seconds - each.at) // pitchSeconds + 1)
        local isOver = thrown == #each.pitches
        local batting, pitching = live.rows[side], live.rows[3 - side]
        local id, pitcher = memberId(side == 1 and game.visit or game.home, each.order), pitcherOf(game, side, each.inning)
        local last = list[place - 1]
        local isNewHalf = not last or last.side ~= side or last.inning ~= each.inning
        info.inning, info.top, info.batter, live.pitcher = each.inning, side == 1, id, pitcher
        info.outs = isNewHalf and 0 or last.outs
        live.cells[side][each.inning] = live.cells[side][each.inning] or 0
        if isNewHalf then live.plays[#live.plays + 1] = object {inning = each.inning, top = side == 1, history = {}} end
        local bases = isNewHalf and {} or last
        if isOver then bases, info.outs = each, each.outs end
        info.base1, info.base2, info.base3 = 0, 0, 0
        for n, base in ipairs(bases.runner or {}) do info["base" .. base] = memberId(side == 1 and game.visit or game.home, bases.runnerLineup[n]) end
        info.balls, info.strikes = 0, 0
        for seq = 1, isOver and 0 or thrown do
            local code = each.pitches[seq].result
            if code == 1 then info.balls = info.balls + 1 elseif code < 12 then info.strikes = math.min(2, info.strikes + 1) end
        end
        live.pitches, live.result = {table.unpack(each.pitches, 1, thrown)}, isOver and each or nil
        pitching[pitcher].balls, pitching[pitcher].isUsed = pitching[pitcher].balls + thrown, true
        if isOver then
            local isHit, row, line = each.result <= 4, batting[id], pitching[pitcher]
            local isWalk = each.result == 12 or each.result == 13
            row.atBats, row.hits, row.rbi = row.atBats + ((isWalk or each.result == 11) and 0 or 1), row.hits + (isHit and 1 or 0), row.rbi + each.runs
            row.records = row.records or {}
            table.insert(row.records, object {seq = #row.records + 1, active = false, result = each.result, position = each.position})
            line.hitsAllowed, line.walks = line.hitsAllowed + (isHit and 1 or 0), line.walks + (isWalk and 1 or 0)
            line.strikeOuts, line.runsAllowd = line.strikeOuts + (each.result == 52 and 1 or 0), line.runsAllowd + each.runs
            line.outs = line.outs + each.outs - (isNewHalf and 0 or last.outs)
            live.runs[side], live.hits[side] = live.runs[side] + each.runs, live.hits[side] + (isHit and 1 or 0)
            live.cells[side][each.inning] = live.cells[side][each.inning] + each.runs
            local text = ("%d番 %s %s"):format(each.order, row.name, isHit and "ヒット" or isWalk and "出塁" or "アウト")
            if each.result == 4 then text = ("%d番 %s ホームラン！"):format(each.order, row.name) end
            if each.runs > 0 then
                text = text .. (" %d点が入る"):format(each.runs)
                live.news[#live.news + 1] = {at = game.from + each.at, text = text, side = side, runs = {live.runs[1], live.runs[2]}}
            end
            table.insert(live.plays[#live.plays].history, text)
        end
    end
    return live
end

-- A team in the list of the day: before and after a game its pitchers, else who faces whom.
local function topTeam(live, side)
    local info, team = live.info, side == 1 and live.game.visit or live.game.home
    local players = {}
    local function add(type, id)
        local record = season(live, id)
        players[#players + 1] = object {type = type, name = memberName(id), era = record.era, wins = record.wins, losses = record.losses, saves = record.saves,
                                        avg = (".%03d"):format(230 + id * 13 % 100)}
    end
    if isOn(info) then
        local isBatting = info.top == (side == 1)
        add(isBatting and 1 or 2, isBatting and info.batter or live.pitcher)
    elseif info.status == 3 then
        for index = 1, 2 do
            local id = memberId(team, 10 + index)
            local mark = atBats(live.game).decided[id]
            if mark then add(mark, id) end
        end
    elseif info.status < 10 then
        add(0, memberId(team, 11))
    end
    return object {teamId = team, runs = live.runs[side], sayonara = false, players = players}
end

function liveDay()
    local games = {}
    for place, game in ipairs(player.live.games) do
        local live, messages = state(game), {}
        for seq, pitch in ipairs(isOn(live.info) and live.pitches or {}) do
            local isLast = live.result and seq == #live.pitches
            messages[#messages + 1] = object {type = 1, seq = seq, breaking = pitch.breaking, speed = pitch.speed, result = pitch.result,
                                              battingResult = isLast and live.result.result or 0, battingPosition = isLast and live.result.position or 0}
        end
        local last = live.news[#live.news]
        if last and now() - started - last.at < 30 then messages[#messages + 1] = object {type = 2, messages = {last.text}} end
        games[place] = object {gameId = game.id, info = live.info, team1 = topTeam(live, 1), team2 = topTeam(live, 2), messages = messages}
    end
    local isLate = (now() - started) // 60 == 1  -- in the second minute
    return object {date = liveDate(), time = now(), interval = 6, update = true, trouble = isLate,
                   troubleMessage = isLate and "通信障害のため、速報が遅れています" or nil, games = games}
end

local function side(live, number)
    local scores, players = {}, {}
    for inning = 1, 9 do
        local runs = live.cells[number][inning]
        if runs then scores[#scores + 1] = object {inning = inning, type = 1, score = runs} end
    end
    if live.info.status == 3 and number == 2 and not live.cells[2][9] then scores[9] = object {inning = 9, type = 2, score = 0} end
    for _, row in pairs(live.rows[number]) do
        if row.outs then row.innings = ("%d%s"):format(row.outs // 3, ({"", " 1/3", " 2/3"})[row.outs % 3 + 1]) end
        if row.type == 0 and not row.isUsed then row.pitchingIndex = 0 end  -- he waits in the bullpen
        players[#players + 1] = row
    end
    return object {teamId = number == 1 and live.game.visit or live.game.home, scores = scores, runs = live.runs[number], hits = live.hits[number], errors = 0, players = players}
end

-- Somebody at work, as the game's own screen shows him.
local function current(id, row, more)
    local shown = object {teamId = id // 100, originalTeamId = id // 100, name = row.name, img = picture(memberCard(id))}
    for name, value in pairs(more) do shown[name] = value end
    return shown
end

local cheers = {"がんばれ！", "ナイスピッチ！", "ここで一本！", "打てー！", "いいぞ！"}

function liveGame(id)
    local game
    for _, each in ipairs(player.live.games) do if each.id == tonumber(id) then game = each end end
    if not game then refuse("試合がありません") end
    local live = state(game)
    local info, play = live.info, object()
    if live.pitcher then
        local number = info.top and 1 or 2
        local batter, pitcher = live.rows[number][info.batter], live.rows[3 - number][live.pitcher]
        local result, record, homeRuns = live.result, season(live, live.pitcher), info.batter % 6
        play = object {
            pitches = live.pitches,
            batter = current(info.batter, batter, {hand = batter.battingHand, lineup = batter.lineup, avg = batter.avg, hr = homeRuns, rbi = 2 * homeRuns + info.batter % 7, records = batter.records or {}}),
            pitcher = current(live.pitcher, pitcher, {hand = pitcher.pitchingHand, era = pitcher.era, wins = record.wins, losses = record.losses, saves = record.saves, balls = pitcher.balls,
                                                      hitsAllowed = pitcher.hitsAllowed, runsAllowd = pitcher.runsAllowd}),
            messages = result and result.runs > 0 and {live.news[#live.news].text} or {},
            result = result and object {result = result.result, position = result.position, direction = 0, distance = 0, rbi = result.runs, outs = result.outs} or nil}
    end
    local chat, beat = {}, now() // 7
    for n = beat - 1, beat do
        chat[#chat + 1] = object {chatId = n, time = n * 7, teamId = n % 2 == 0 and game.home or game.visit, type = n % 4 == 0 and 2 or 1, chat = cheers[n % 5 + 1], stamp = n % 4 == 0 and n % 5 + 1 or 0}
    end
    for _, own in ipairs(player.live.chat) do if own.gameId == game.id then chat[#chat + 1] = own end end
    local time = now()
    return object {
        interval = (info.status < 3 or isOn(info)) and 4 or 0, updateInfo = true, updatePlay = true, updateDetail = true, updateInning = true, updateChat = info.status == 2,
        timeInfo = time, timePlay = time, timeDetail = time, timeChat = time, timeInning = time, info = info,
        detail = object {team1 = side(live, 1), team2 = side(live, 2)}, play = play, inning = live.plays, intervalChat = 5, chat = chat}
end

-- What has happened in the followed games since then; to a player who has heard nothing yet, in the last minute.
function liveNotices(since)
    local wanted, notices, setting = {}, {}, player.live.setting
    for _, team in ipairs(setting.teamIds) do wanted[team] = true end
    since = math.max(since, now() - 60)
    for _, game in ipairs(player.live.games) do
        if wanted[game.home] or wanted[game.visit] then
            local live = state(game)
            local function add(isWanted, seconds, type, texts, runs)
                local at = started + seconds
                if not isWanted or at <= since or at > now() then return end
                local teams = {topTeam(live, 1), topTeam(live, 2)}
                for number, team in ipairs(teams) do team.runs = runs[number] end
                notices[#notices + 1] = object {type = type, gameId = game.id, info = live.info, team1 = teams[1], team2 = teams[2], messages = texts}
            end
            add(setting.noticeStarting and live.info.status == 1, game.from - 60, 1, {}, live.runs)
            for _, each in ipairs(live.news) do add(setting.noticeAdditional, each.at, 10, {each.text}, each.runs) end
            if live.info.status == 3 then add(setting.noticeEnd, game.from + atBats(game).seconds, 20, {}, live.runs) end
        end
    end
    return object {time = now(), interval = 20, update = #notices > 0, notice = notices}
end

local function join(list, other) return table.move(other, 1, #other, #list + 1, {table.unpack(list)}) end

-- Of the three games of two clubs in a round: how many the first has won, and how many the second.
local function series(club, other, round)
    if club > other then
        local theirs, ours = series(other, club, round)
        return ours, theirs
    end
    local wins, ties = (club * 5 + other * 3 + round % 2) % 4, (club + other + round) % 7 == 0 and 1 or 0
    return wins, math.max(0, 3 - wins - ties)
end

-- What each of the clubs has reached: against the others of its league in so many rounds, against each of the guests in one.
local function records(clubs, rounds, guests)
    local rows = {}
    for place, club in ipairs(clubs) do
        local row = object {teamId = club, games = 0, wins = 0, losses = 0, ties = 0, magic = 0, champion = false, targets = {}}
        local function meet(other, count)
            local target = object {teamId = other, wins = 0, losses = 0, ties = 0}
            for round = 0, count - 1 do
                local wins, losses = series(club, other, round)
                target.wins, target.losses, target.ties = target.wins + wins, target.losses + losses, target.ties + 3 - wins - losses
            end
            row.games, row.wins, row.losses, row.ties = row.games + 3 * count, row.wins + target.wins, row.losses + target.losses, row.ties + target.ties
            row.targets[#row.targets + 1] = target
        end
        for _, other in ipairs(clubs) do if other ~= club then meet(other, rounds) end end
        for _, other in ipairs(guests) do meet(other, 1) end
        row.rate = row.wins / (row.wins + row.losses)
        row.pct = ("%.3f"):format(row.rate):gsub("^0", "")
        rows[place] = row
    end
    return rows
end

local function inOrder(rows)
    table.sort(rows, function(a, b)
        if a.rate ~= b.rate then return a.rate > b.rate end
        return a.teamId < b.teamId
    end)
    local first = rows[1]
    for place, row in ipairs(rows) do
        row.rank = place > 1 and row.rate == rows[place - 1].rate and rows[place - 1].rank or place
        row.gb = row.rank == 1 and "-" or ("%.1f"):format((first.wins - first.losses - row.wins + row.losses) / 2)
    end
    return rows
end

-- A league's table. The magic number is how many wins make the first club champion whatever the others do. It shows as soon
-- as the club could win so often even if it lost all games against the one behind it.
local function leagueTable(clubs, rounds, guests)
    local season, against = 143, 25  -- games in all, and against each club of the league
    local rows = inOrder(records(clubs, rounds, guests))
    local first, magic = rows[1], 0
    for place = 2, #rows do
        local row = rows[place]
        local best = (row.wins + season - row.games) / (season - row.ties)
        magic = math.max(magic, math.floor(best * (season - first.ties)) + 1 - first.wins)
    end
    if magic <= season - first.games - (against - 3 * rounds) then first.magic = magic end
    return rows
end

function liveStandings()
    local central, pacific, live = {5, 7, 10, 6, 8, 11}, {12, 3, 2, 9, 1, 4}, player.live
    return object {time = liveDate() - 86400, central = leagueTable(central, live.rounds, live.inter and pacific or {}),
                   pacific = leagueTable(pacific, live.rounds, live.inter and central or {}),
                   inter = live.inter and inOrder(join(records(central, 0, pacific), records(pacific, 0, central))) or {}}
end
