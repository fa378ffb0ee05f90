-- The raid: player.raid has energy and points, the `boss` that the player fights, other players' calls for help
-- and the bosses of the past. `rush` tells when rare bosses come, and whether it is a GRAND ZONE.

local times = "yyyy/MM/dd HH:mm:ss"
local refresh = refresher(1800)

local function raidPlayer()
    local raid = player.raid
    local rest = refresh(raid)
    return object {cost = raid.energy, restRefreshCostMinute = (rest + 59) // 60, point = raid.point, greetedCount = raid.greeted}
end

function names.userEventRaid() return raidPlayer() end

function restRaid() refresh(player.raid) end

-- What everybody has done to a boss, best first. Each who helps has a little less than the one before.
function raidFighters(boss)
    local rows = {}
    for place, id in ipairs(boss.helpers) do rows[place] = {id = id, point = math.max(100, boss.maxHp // 6 - 1100 * (place - 1))} end
    if boss.mine > 0 then rows[#rows + 1] = {id = player.user.id, point = boss.mine} end
    table.sort(rows, function(a, b) return a.point > b.point end)
    for rank, row in ipairs(rows) do rows[rank] = object {rank = rank, point = row.point, user = person(row.id)} end
    return rows
end

function raidRank(boss, id)
    for rank, row in ipairs(raidFighters(boss)) do
        if row.user.id == (id or player.user.id) then return rank, row.point end
    end
    return 0, 0
end

-- A boss as all replies have him.
function raidBoss(boss, more)
    local shown, rank, point = pitcher(boss.card), raidRank(boss, boss.finder)
    local fighters = raidFighters(boss)
    local record = object {
        id = boss.id, starRushId = boss.rush and 1 or 0, rank = boss.rank, status = boss.status or 1, maxHp = boss.maxHp, currentHp = boss.hp,
        count = boss.count or math.max(1, #fighters), imgPathNoFrame = picture(boss.card, "noframe"):gsub("jpg$", "png"), imgPathThumb = picture(boss.card),
        encountAt = boss.from, expireAt = boss.to, isGloriousZone = boss.glorious == true, encountAttack = point, encountRanking = rank,
        chara = shown, encount = person(boss.finder)}
    for name, value in pairs(more or {}) do record[name] = value end
    return record
end

-- The same for the history, with those who stood out.
function raidPast(boss)
    local best = raidFighters(boss)[1]
    local rank, point = raidRank(boss, boss.finisher)
    return raidBoss(boss, {finishAt = boss.to, mvp = best and best.user, mvpAttack = best and best.point, mvpRanking = 1,
                           finish = boss.finisher and person(boss.finisher), finishAttack = point, finishRanking = rank})
end

local function rush()
    local raid = player.raid
    if not raid.rush or now() >= raid.rush.to then return nil end
    return object {startUTime = raid.rush.from, endUTime = raid.rush.to}
end

-- The player meets a boss: his own, one of a rush, or the one for whom another player calls.
function meetRaidBoss(invite, isRush)
    local raid = player.raid
    local found
    for place, each in ipairs(raid.invites) do
        if each.id == tonumber(invite) then found = table.remove(raid.invites, place) break end
    end
    if tonumber(invite) and not found then return nil end
    local seconds = found and found.seconds or 3600
    raid.boss = object {
        id = raid.next, card = found and found.card or 202, rank = found and found.rank or 3, maxHp = found and found.maxHp or 60000,
        hp = found and found.hp or 60000, finder = found and found.from or player.user.id, mine = 0, helpers = found and {found.from, 2002} or {},
        from = date(times), to = date(times, seconds), leaves = now() + seconds, rush = isRush, glorious = isRush and raid.rush.glorious}
    raid.next = raid.next + 1
    return raid.boss
end

-- Others join in against the player's boss, but leave him the last blow.
function callRaidHelp()
    local boss = player.raid.boss or refuse("強敵はもういません")
    if boss.isCalled then return "すでにSOSを送っています" end
    boss.isCalled = true
    for _, id in ipairs {2001, 2003, 2005} do
        boss.helpers[#boss.helpers + 1] = id
        boss.hp = math.max(1000, boss.hp - 4000)
    end
    return "友達とリーグメンバーに\nSOSを送りました！\n3人が駆けつけました。"
end

-- An attack: the first request pays for it, the last one tells what it has done.
function beginRaidAttack(energy)
    local raid = player.raid
    if raid.attack then return raid.boss end
    refresh(raid)
    if energy > 0 then pay("energy", energy, raid) end
    raid.attack = math.max(1, energy)
    return raid.boss or meetRaidBoss()
end

function endRaidAttack(score)
    local raid = player.raid
    local boss = raid.boss or meetRaidBoss()
    local done = math.min(boss.hp, score * (raid.attack or 1))
    raid.attack = nil
    boss.hp, boss.mine = boss.hp - done, boss.mine + done
    raid.last = done
    local before = raid.point
    raid.point = raid.point + done
    for mark = 10000 * (before // 10000 + 1), raid.point, 10000 do
        raid.reached = raid.reached or object()
        raid.reached[mark] = gain("money", mark // 10)
    end
    if boss.hp == 0 then
        boss.finisher, boss.status, boss.to = player.user.id, 11, date(times)
        table.insert(raid.history, 1, boss)
    end
    return done
end

-- The last boss, whose fight has been counted.
local function result()
    local boss = player.raid.result
    if not boss then return nil end
    local rank = raidRank(boss)
    local function won(count, what, type)
        local prize = reward(what, count)
        prize.type = type
        return prize
    end
    local points = {attackPoint = 1000 * boss.rank, mvpPoint = rank == 1 and 500 or 0, rankingPoint = rank > 1 and 200 or 0,
                    encountPoint = boss.finder == player.user.id and 300 or 0, finishPoint = 400}
    local sum = 0
    for _, point in pairs(points) do sum = sum + point end
    points.bossId, points.point, points.boss = boss.id, sum, raidBoss(boss)
    points.bossIncentive = object {[4] = won(3000, "money"), [2] = rank == 1 and won(20, "spirits") or nil, [1] = boss.finder == player.user.id and won(1, 3) or nil}
    points.specialIncentive = won(1, "bc")
    return points
end

-- The player has seen the result: the rewards are his.
function takeRaidResult()
    local it = result()
    if not it then return end
    player.raid.result = nil
    player.raid.point = player.raid.point + it.point
    for _, prize in pairs(it.bossIncentive) do gain(prize) end
    gain(it.specialIncentive)
end

local function rankOf(points) return rankAmong(points, 40000) end
local function raidLeagues() return leagueRanking(900000, 90000) end

-- What the top screen shows. What is told only once is taken from the record.
function raidTop()
    local raid = player.raid
    if raid.boss and raid.boss.status ~= 11 and not raid.attack and now() >= raid.boss.leaves then  -- nobody has beaten him
        table.insert(raid.history, 1, raid.boss)
        raid.boss = nil
    end
    local boss, isRush = raid.boss, rush() and now() >= raid.rush.from
    local isOver = boss and boss.status == 11
    local wins = 0
    for _, past in ipairs(raid.history) do wins = wins + (past.hp == 0 and 1 or 0) end
    local _, league = raidLeagues()
    local state = not raid.isOpen and 1 or raid.attack and 4 or boss and not isOver and 3 or 2
    local top = object {
        ver = "1", eventTopState = state, eventHeader = "4月1日〜12月31日 強敵襲来！", user = names.user(), userEventRaid = raidPlayer(),
        items = names.items(), ranking = rankOf(raid.point), guildRanking = league.rank, inviteCount = #raid.invites,
        reporterMessage = "レイドは終了しました。\n次回の開催を\nお楽しみに！", et = raid.isOpen and 0 or 23, stageId = 0,
        achieves = object {title = "みんなで強敵を\n1000体倒そう！", rewards = "BRIXAボール3個", rewardpath = reward("bc", 3).imgPath,
                           achieve = "全体の勝利数 812体", userWinCnt = ("あなたの勝利数 %d体"):format(wins), userGoalTxt = "1体以上の勝利で獲得"},
        isGloriousZone = raid.rush and raid.rush.glorious, isFirstGloriousZone = isRush and not raid.rush.isSeen or false,
        starRush = isRush and rush() or nil, nextStarRush = not isRush and rush() or nil,
        pointIncentive = raid.reached, resultBoss = result()}
    if isRush then raid.rush.isSeen = true end
    if boss then
        top.boss = raidBoss(boss)
        top.userBossRanking, top.userBossAttack = raidRank(boss)
        top.eventTelops = {"強敵が現れた！力を合わせて倒せ！", "SOSを送ると仲間が駆けつけます。", "最終打者には特別な報酬があります！"}
        top.nextAttackCountBonus, top.nextMemberBonus, top.nextLeagueComboBonus = 10, 7.5, player.league and 12.5 or 0
    end
    if state ~= 4 then
        top.lastAttack, top.attackCountBonus, top.leagueComboBonus = raid.last, 10, player.league and 12.5 or 0
        raid.last, raid.reached = nil, nil
        if isOver then raid.boss, raid.result = nil, boss end
    end
    return top
end

-- Both rankings.
function raidRanking()
    local raid, time = player.raid, date("MM/dd HH:mm")
    local rows = ranking(raid.point, 40000)
    local own = rankOf(raid.point)
    local function players(from, to)
        return object {userRank = own, time = time, rankingList = {table.unpack(rows, math.max(from, 1), to)}}
    end
    local leagues, league = raidLeagues()
    local ranked = object {guildRank = league.rank, time = time, rankingList = leagues}
    local inLeague = player.league and ranking(raid.point, 40000, player.league.members) or {}
    local reached = raid.point // 10000 * 10000
    return object {
        myRecord = object {guildId = player.league and player.league.id or 0, guildRank = league.rank, guildRankPoint = league.point,
                           point = raid.point, rank = own, user = person(player.user.id)},
        userRanking = players(own - 12, own + 12), topUserRanking = players(1, 30), guildRanking = ranked, topGuildRanking = ranked,
        guildGroupRanking = object {userRank = rankIn(inLeague) or 0, time = time, rankingList = inLeague},
        rankingRewards = object {time = time, rewards = {
            object {headR = 1, tailR = 1, borderText = "", incentive = {reward("bc", 10), reward("ticket", 3)}},
            object {headR = 2, tailR = 2, borderText = "", incentive = {reward("bc", 7)}},
            object {headR = 3, tailR = 3, borderText = "", incentive = {reward("bc", 5)}},
            object {headR = 4, tailR = 10, borderText = "ボーダー 36000pt", incentive = {reward("bc", 3), reward("money", 5000)}},
            object {headR = 11, tailR = 30, borderText = "ボーダー 1300pt", incentive = {reward("money", 5000)}}}},
        pointRewards = object {time = time, nextPt = reached + 10000 - raid.point, rewards = {
            object {pt = 10000, incentive = {reward("money", 1000)}}, object {pt = 20000, incentive = {reward("money", 2000)}},
            object {pt = 30000, incentive = {reward("money", 3000)}}},
            loops = {object {pt = 10000, count = math.max(0, reached // 10000 - 3), incentive = {reward("money", reached // 10 + 1000)}}}}}
end
