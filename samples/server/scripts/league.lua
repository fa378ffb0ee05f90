-- Leagues of players: player.league is the player's own or nil, player.leagues holds the others.

local times = "yyyy-MM-dd HH:mm:ss"
local stadiums = {  -- name, members, sub-leaders, facilities, the league's level, price
    {"市民球場", 20, 3, 3, 1, 0}, {"北の球場", 25, 3, 4, 5, 500000}, {"港の球場", 30, 4, 5, 9, 2000000},
    {"丘の球場", 35, 5, 6, 14, 8000000}}
local highest = 8  -- level of a facility

function stadiumMaster()
    local rows = {}
    for id, it in ipairs(stadiums) do
        rows[id] = object {id = id, nm = it[1], mm = it[2], ms = it[3], vl = it[4], nl = it[5], pr = it[6], ex = ""}
    end
    return rows
end

function facilityPrice(rank) return 30000 * rank end

function facilityMaster()
    local rows = {}
    for kind = 1, 6 do
        for rank = 1, highest do
            rows[#rows + 1] = object {id = #rows + 1, ty = kind, rk = rank, co = rank / 2, lv = 2 * rank - 1, pr = facilityPrice(rank)}
        end
    end
    return rows
end

function facilityInfo(league)
    local rows = {}
    for kind = 1, 6 do
        rows[kind] = object {ty = kind, rk = (league.facilities or {})[tostring(kind)] or 0,
                             mrk = math.min(highest, (league.lv + 1) // 2), ud = date(times, -3600)}
    end
    return rows
end

-- The picture server lays those parts over each other.
local function emblemPath(emblem)
    return ("em:b%02d_%02d~f%02d_%02d~m%02d.png"):format(emblem.ebc, emblem.ebp, emblem.efc, emblem.efp, emblem.em)
end

function guild(league)
    local stadium, leader = stadiums[league.stadium or 1], person(league.leader)
    local applied = player.leagues.applied == league.id
    local record = object {
        id = league.id, nm = league.nm, de = league.de, lv = league.lv, ex = league.ex or 0, exr = league.exr or 0, exn = league.exn or 100,
        mn = league.mn or 0, mm = league.mm or stadium[2], mc = league.mc or #league.members, ty = league.ty, cd = league.cd, st = 1,
        sid = league.stadium or 1, lui = tostring(league.leader), lnm = leader.nm, sm = stadium[3], sc = #(league.subs or {}),
        eu = emblemPath(league.emblem), ud = date(times, -7200), ap = applied and 1 or 0}
    for part, number in pairs(league.emblem) do record[part] = number end
    return record
end

-- The rankings of leagues in events: all in order, the player's own the third. The best has `best` points, each next
-- one `step` less. Returns also the own one; without a league, one of no rank.
function leagueRanking(best, step)
    local own, leagues, rows = player.league, {}, {}
    for _, league in ipairs(player.leagues.others) do
        if not own or league.id ~= own.id then leagues[#leagues + 1] = league end
    end
    if own then table.insert(leagues, 3, own) end
    for rank, league in ipairs(leagues) do
        local points = best - step * (rank - 1)
        rows[rank] = object {id = league.id, name = league.nm, lv = league.lv, rank = rank, point = points, medal = points,
                             emblemImgPath = emblemPath(league.emblem):gsub("^em:", "img/emblem/")}
    end
    return rows, own and rows[3] or {rank = 0, point = 0}
end

function otherLeague(id)
    for _, league in ipairs(player.leagues.others) do
        if league.id == tonumber(id) then return league end
    end
    refuse("そのリーグは解体されました", "errorMsg")
end

function battle(league)
    return object {tr = 120 - league.lv, tp = 6400 * league.lv, wr = 22 - league.lv, wp = 450 * league.lv, st = 2, ud = date(times, -7200)}
end

-- 0 the leader, 1 waits, 2 a member, 4 none, 5 a sub-leader
local function role(id)
    local league = player.league
    if not league then return player.leagues.applied and 1 or 4 end
    if league.leader == id then return 0 end
    for _, sub in ipairs(league.subs) do if sub == id then return 5 end end
    for _, waiting in ipairs(league.pending) do if waiting == id then return 1 end end
    return 2
end

function leagueMember(id)
    local given = (id % 100) * 37 + 50
    return person(id, {id = tostring(id), op = role(id), ex = given * 11 % 1900, mn = given * 130, pi = 0,
                       ud = date(times, -3600 * (id % 9) * 7), rce = 0, tu = id % 3 == 0 and "tp:medal.png" or "", au = ""})
end

function remove(list, id)
    for place, each in ipairs(list) do
        if each == id then return table.remove(list, place) end
    end
end

-- Only his league's leader, or also who leads along.
function onlyLeader(alsoSubs)
    local mine = player.league and role(player.user.id)
    if mine ~= 0 and not (alsoSubs and mine == 5) then refuse("リーグの代表だけが使えます", "errorMsg") end
    return player.league
end

function payLeague(price)
    if player.league.mn < price then refuse("リーグ資金が足りません", "errorMsg") end
    player.league.mn = player.league.mn - price
end

-- The feed: what the league has done is new, the rest is from before.
function tell(type, ...)
    table.insert(player.league.feed, 1, {ty = type, ui = player.user.id, dl = {...}, at = now()})
end

local old = {{1}, {12, "5万"}, {23, "夕やけリーグ", "勝利"}, {19, "1", "2"}, {1}, {30, "3"}, {40, "7"}, {12, "2万"}, {19, "4", "1"}, {1}}

function activity(page)
    local league, entries = player.league, {}
    local function add(id, type, user, values, seconds)
        local who = person(user)
        entries[#entries + 1] = object {id = tostring(id), ty = type, gi = league.id, ui = tostring(user), nm = who.nm, dl = values,
                                        cd = date(times, -seconds), eu = emblemPath(league.emblem), lu = who.lu, ti = who.ti}
    end
    if page == 0 then
        for place, entry in ipairs(league.feed) do add(9000 + #league.feed - place, entry.ty, entry.ui, entry.dl, now() - entry.at) end
    end
    if page <= 2 then
        for place, entry in ipairs(old) do
            add(8000 - 10 * page - place, entry[1], 2001 + (place + page) % 8, {table.unpack(entry, 2)}, 1500 * place * (place + 3) + 170000 * page)
        end
    end
    return entries
end

function activityMessages()
    local texts = {[1] = "リーグに加入しました！", [2] = "リーグの設定を変更しました", [12] = "%PARAM1%マネーを出資しました！",
                   [19] = "%PARAM1%練習場がLv.%PARAM2%になりました！", [20] = "%PARAM1%練習場を撤去しました", [21] = "%PARAM1%を建設しました！",
                   [23] = "%PARAM1%との交流試合で%PARAM2%！", [30] = "マッチアップでホームランを%PARAM1%本打ちました！",
                   [31] = "「%PARAM1%」を開催します！", [37] = "%PARAM1%を獲得しました！", [40] = "リーグがレベル%PARAM1%になりました！"}
    local rows = {}
    for type, text in pairs(texts) do rows[#rows + 1] = object {ty = type, fm = text} end
    return rows
end

-- A campaign: the league advertises for its matches.
function ad()
    local league = player.league
    local rest = (league.adUntil or 0) - now()
    return object {eventStatus = 1, adStatus = rest > 0 and 1 or 0, eventImg = "ap:campaign.png", adImg = "ap:advert.png",
                   remainCnt = league.ads, remainSec = math.max(rest, 0), openHms = {{930, 1200}, {1800, 2300}},
                   items = {object {id = 11, price = 50000, hp = 300000000}, object {id = 12, price = 200000, hp = 1500000000},
                            object {id = 13, price = 500000, hp = 5000000000}}}
end

-- Rankings among members. `joined`: the player is in it.
function ranking2(it)
    return object {id = it.id, it = it.it, rt = it.rt, ec = it.ec, rnm = it.nm, tb = date(times, it.from - now()), te = date(times, it.to - now()),
                   st = it.joined and 1 or 0, fx = 0, fr = it.joined and 4 or 0, trn = person(2003).nm, en = it.joined and 6 or 5, sc = it.joined and 3 or 0,
                   ud = date(times)}
end

function incentive(it)
    return object {id = it.id, ty = it.rt, gr = 2, gu = 5, ud = date(times)}
end

function ranker(id, rank, score)
    return person(id, {rk = rank, id = tostring(id), sc = score})
end

-- All that a member or somebody without a league first gets.
function leagueTop()
    local league, user = player.league, player.user
    local me = person(user.id)
    local top = object {
        userInfo = object {it = player.items.league or 0, its = 0, mn = user.money, op = role(user.id), lu = me.lu, ti = user.team, lv = user.lv, nm = user.name},
        baseUrlInfo = object {ap = "img/league/", em = "img/emblem/", emp = "img/parts/", cdl = "img/card/", cth = "img/thumb/",
                              cnf = "img/noframe/", cld = "img/leader/", tp = "img/item/", ac = ""},
        badgeInfo = object {bmc = 3, nc = player.menu.notificationCount, gc = player.menu.gachaNotificationCount, mc = player.menu.dailyChallengeClearCount},
        emblemPartsUrlInfo = {object {mc = 4, mp = 3, ur = "emp:b%COLOR%_%PATTERN%.png"}, object {mc = 3, mp = 2, ur = "emp:f%COLOR%_%PATTERN%.png"},
                              object {mc = 0, mp = 6, ur = "emp:m%PATTERN%.png"}},
        AppealImg = object {fm = "ap:top%PAGE%.png", mx = 3}}
    if not league then return top end
    local more = {
        guildInfo = guild(league), battleInfo = battle(league), stadiumMaster = stadiumMaster(), facilityMaster = facilityMaster(),
        facilityInfo = facilityInfo(league), activityInfo = activity(0), activityMessageMaster = activityMessages(), adInfo = ad(),
        RankingCreateRewardImg = object {im = "ap:ranking.png", fm = "ap:r%MODE%_%TYPE%.png", tm = "ap:t%MODE%_%TYPE%.png"},
        GuildBattleImg = object {im = "ap:battle.png"}, pressureHomerunDisclosed = true, pressureHomerunMedalCampaign = false, leaveMessage = "",
        performInfo = league.perform}
    if league.ranking then
        more.rankingCreateInfo, more.rankingCreateIncentiveInfo = ranking2(league.ranking), incentive(league.ranking)
    end
    if league.perform and league.perform.ty == 35 then
        more.performRankingCreateInfo = ranking2 {id = 5, it = 1, rt = 2, ec = 100, nm = "春の大会", from = now() - 300000, to = now() - 60, joined = true}
        more.peformRankingCreateRanker = ranker(user.id, 2, 12)
    elseif league.perform and league.perform.ty == 37 then
        more.activityInfo[1].id, more.activityInfo[1].dl = league.perform.ai, {"さくら監督", "301:501"}
        more.activityCharaJsonList = {card(301), card(501)}
    end
    league.perform = nil
    for name, value in pairs(more) do top[name] = value end
    return top
end

-- The player belongs to it from now on.
function join(league)
    league.members = league.members or {league.leader, 2001, 2002, 2003}
    table.insert(league.members, player.user.id)
    league.mc, league.mm = nil, nil
    league.subs, league.pending, league.scouts = league.subs or {}, {}, {}
    league.stadium, league.facilities, league.mn = league.stadium or 1, league.facilities or {}, league.mn or 300000
    league.ads, league.feed = 2, {}
    player.league, player.leagues.applied, player.leagues.scouts = league, nil, {}
    tell(1)
end

-- The pressure home run: members make a combo of home runs. Every three hours each has a turn again.
function pressureEvent()
    local event = player.pressure
    event.reset = event.reset or now() + 3 * 3600 + 83
    while event.reset <= now() do event.reset, event.turn = event.reset + 3 * 3600, true end
    return object {guildId = player.league and player.league.id or 0, now = now(), isInterval = false, isMedalCampaign = false, maxComboCount = event.best,
                   comboCount = event.combo, recoverableCount = event.rescues, isActiveBatting = event.turn, termSwitchingTime = event.reset}
end

function pressureRewards()
    local event = player.pressure
    if event.title then  -- the picture of one
        return {object {text = "10連続ホームラン", imgPath = event.title, requiredComboCount = event.next, isAchievement = true}}
    end
    local won = reward("money", 1000 * event.next)
    return {object {text = won.text, imgPath = won.imgPath, requiredComboCount = event.next, isAchievement = false}}
end

-- Ten plays each page, the latest first. What the player has done comes last.
function pressureHistory(page)
    local rows, event = {}, player.pressure
    for id = event.last - 10 * page, math.max(event.last - 10 * page - 9, 1), -1 do
        local mine = event.mine and event.mine[tostring(id)]
        rows[#rows + 1] = object {date = date("MM/dd HH:mm", -1800 * (event.last - id)), result = mine or (id % 7 == 3 and 2 or id % 11 == 5 and 0 or 1),
                                  userInfo = person(mine and player.user.id or 2001 + id % 8), userPHHId = id}
    end
    return rows
end
