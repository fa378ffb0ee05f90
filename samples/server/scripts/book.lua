-- The players dictionary: player.book has the user's favourite, his likes and his comments.

local seasons = {2502, 2501, 2402, 2401, 2302, 2301, 2202, 2201, 2102, 2101, 2002, 2001, 1902, 1901}
local pageSize = 20
local notSeen = {[201] = true, [202] = true, [501] = true}  -- silhouettes
for id = 756, 760 do notSeen[id] = true end

-- Each player with his cards. Beside those of the dugout there are some of earlier seasons, whose ids
-- are 10000 more for each.
local players, byId
local function everybody()
    if players then return players end
    players, byId = {}, {}
    for _, id in ipairs(cardIds()) do
        local shown = card(id)
        local profile = shown.prof.id
        if byId[profile] then
            table.insert(byId[profile].cards, {id = id, season = shown.chara.season, owned = 5000 + id})
        elseif shown.chara.mainPos < 14 then
            local who = {id = profile, card = shown, cards = {{id = id, season = shown.chara.season, owned = 5000 + id}}}
            for number = 1, (id * 7) % 13 do
                who.cards[number + 1] = {id = id + 10000 * number, season = seasons[(id + number * number) % #seasons + 1],
                                         owned = (id + number) % 4 ~= 0 and 5000 + id or 0}
            end
            players[#players + 1], byId[profile] = who, who
        end
    end
    return players
end

local function find(id)
    everybody()
    return byId[tonumber(id)] or refuse("その選手は名鑑にいません", "errorMsg")
end

local function has(entry) return player.cards[entry.owned] ~= nil end

local function having(who)
    local count = 0
    for _, entry in ipairs(who.cards) do count = count + (has(entry) and 1 or 0) end
    return count
end

local function teams(who)
    local list = {who.card.chara.team}
    if who.id % 3 == 0 then list[2] = who.id % 11 + 1 end
    if who.card.chara.rarityRank > 15 then list[#list + 1] = 20 end
    return list
end

function bookPlayer(id)
    local who = find(id)
    return object {profileId = who.id, name = who.card.chara.name, silhouette = notSeen[who.id] == true,
                   teamIds = teams(who), totalNum = #who.cards}
end

function bookInfo(id)
    local book, who = player.book, find(id)
    local mine = book.favorite == who.id
    return object {profileId = who.id, thumbPath = notSeen[who.id] and "" or picture(who.card), havingNum = having(who),
                   likeCount = who.id * 37 % 900 + (book.likes[tostring(who.id)] or 0), likeState = book.liked[tostring(who.id)] and 1 or 0,
                   rcState = mine and 1 or 0, rcCount = who.id * 11 % 160 + (mine and 1 or 0)}
end

-- After something has changed about these players.
function bookChange(message, ids)
    local list, infos = {}, {}
    for place, id in ipairs(ids) do list[place], infos[place] = bookPlayer(id), bookInfo(id) end
    return object {message = message, myHero = bookPlayer(player.book.favorite), myHeroInfo = bookInfo(player.book.favorite),
                   playerList = list, playerInfoList = infos}
end

-- The wheels

local ages = {{1, 1980, 2}, {2, 1990, 2}, {3, 2000, 4}}
local function ageOf(who)
    local year = tonumber(who.card.prof.bd:sub(1, 4))
    return year < 1990 and 1 or year < 2000 and 2 or 3
end

function bookNavigation()
    local list = {}
    for place, age in ipairs(ages) do list[place] = object {id = age[1], age = age[2], category = age[3]} end
    return object {pref = object {prefId = player.user.prefId}, age = object {ageId = 2, ageList = list},
                   team = object {teamId = player.user.team, teamList = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 20}}}
end

local orders = {
    [2] = function(who) return who.card.chara.team end, [3] = function(who) return who.card.prof.bd end,
    [4] = function(who) return who.card.prof.h end, [5] = function(who) return who.card.prof.w end}

-- Who fits the category and the marks of the sort dialog, in the order that it names.
local function chosen(wanted)
    local team, age, region = tonumber(wanted.teamId), tonumber(wanted.ageId), tonumber(wanted.prefId)
    local collection, position, hands = split(wanted.collection), split(wanted.position), split(wanted.hands)
    local found = {}
    for _, who in ipairs(everybody()) do
        local count, prof, place = having(who), who.card.prof, who.card.chara.mainPos
        local state = count == 0 and 3 or count == #who.cards and 1 or 2
        local hand = place > 10 and 20 + prof.phand or 10 + prof.bhand
        if (team == 0 or contains(teams(who), team)) and (age == 0 or ageOf(who) == age) and (region == 0 or prof.bp == region)
            and contains(collection, state) and contains(position, place == 9 and 1 or place) and contains(hands, hand) then
            found[#found + 1] = who
        end
    end
    local sort = tonumber(wanted.sortId)
    local key, down = orders[sort // 10] or function(who) return who.id end, sort % 10 == 1
    table.sort(found, function(a, b)
        if (notSeen[a.id] == true) ~= (notSeen[b.id] == true) then return notSeen[b.id] == true end
        local first, second = key(a), key(b)
        if first == second then return a.id < b.id end
        if down then return first > second end
        return first < second
    end)
    return found
end

function bookPage(wanted)
    local found, list, infos = chosen(wanted), {}, {}
    local start = tonumber(wanted.page) * pageSize
    for place = start + 1, math.min(start + pageSize, #found) do
        list[#list + 1], infos[#infos + 1] = bookPlayer(found[place].id), bookInfo(found[place].id)
    end
    return object {limit = pageSize, headText = #found .. "人の選手", playerList = list, playerInfoList = infos}
end

-- A player's page

function bookCards(id)
    local who, blocks, seasonList = find(id), object(), {}
    for _, entry in ipairs(who.cards) do
        blocks[entry.season] = blocks[entry.season] or {}
        table.insert(blocks[entry.season], object {
            profileId = who.id, charaId = entry.id, ubpCharaId = 0, state = has(entry) and 1 or 0,
            thumbPath = notSeen[who.id] and "" or ("img/thumb/%d/%02d/%d.jpg"):format(entry.season, who.card.chara.team, entry.id)})
    end
    for season in pairs(blocks) do table.insert(seasonList, 1, object {seasonId = season, cards = blocks[season]}) end
    return seasonList
end

function bookCard(id)
    id = math.tointeger(tonumber(id)) or 0
    for _, entry in ipairs(find(card(id % 10000).prof.id).cards) do
        if entry.id == id then
            local shown = card(id % 10000)
            shown.charaId, shown.chara.id, shown.chara.season = tostring(id), id, entry.season
            return object {card = shown, trade = has(entry) and 0 or 1}
        end
    end
    refuse("そのカードは名鑑にありません", "errorMsg")
end

local function rate(part, whole) return (("%.3f"):format(whole > 0 and part / whole or 0):gsub("^0", "")) end

local function batting(id, year, scale)
    local games = (60 + (id * 13 + year * 29) % 84) // scale
    local atBats, hits = games * 4 - year % 7, games * 4 * (20 + (id + year * 3) % 14) // 100
    local doubles, triples, homeruns, walks = hits // 5, hits // 40, hits * (id % 5) // 20, games // 3
    local bases = hits + doubles + 2 * triples + 3 * homeruns
    local hitByPitch, flies, bunts = 2, 1, 3
    local appearances = atBats + walks + hitByPitch + flies + bunts
    local reached, slugging = (hits + walks + hitByPitch) / (appearances - bunts), bases / atBats
    return object {games = games, appearance = appearances, atBats = atBats, avg = rate(hits, atBats), runs = hits // 2, obp = rate(reached, 1),
                   slg = rate(slugging, 1), ops = rate(reached + slugging, 1), risp = ".280", hits = hits, doubles = doubles,
                   triples = triples, homeruns = homeruns, walks = walks, intentionalWalks = walks // 15, hbp = hitByPitch, stolenBases = (id + year) % 30 // scale,
                   sacrificeHits = bunts, sacrificeFlies = flies, strikeOuts = atBats // 6, gdp = games // 18}
end

local function pitching(id, year)
    local games = 20 + (id * 7 + year * 5) % 30
    local innings, earned, wins, losses = games * 5, games * 5 * (18 + (id + year) % 25) // 90, games // 3, games // 5
    local outs, hits, walks = 3 * innings + 1, innings * 4 // 5, innings // 4
    return object {games = games, innings = innings .. " 1/3", era = ("%.2f"):format(earned * 27 / outs), started = games * 2 // 3, complete = 2, shutouts = 1,
                   winningPercentage = rate(wins, wins + losses), wins = wins, losses = losses, holds = id % 9, saves = id % 4, strikeOutsThrown = innings,
                   hitsAllowed = hits, walksAllowed = walks, whip = ("%.2f"):format((hits + walks) * 3 / outs), earnedRunsAllowed = earned, runsAllowed = earned + 4,
                   oba = rate(hits, hits + outs), wildPitches = 3, kbb = ("%.2f"):format(innings / walks)}
end

function bookRecords(id)
    local who, list = find(id), {}
    if notSeen[who.id] then return list end
    local pitches = who.card.chara.mainPos > 10
    for year = 2024, 2025 - who.id % 7, -1 do
        local both = pitches and who.id % 2 == 0
        list[#list + 1] = object {year = year, teamId = teams(who)[year < 2022 and 2 or 1] or who.card.chara.team,
                                  batter = (not pitches or both) and batting(who.id, year, pitches and 5 or 1) or nil,
                                  pitcher = pitches and pitching(who.id, year) or nil}
    end
    return list
end

-- What users write

local lines = {"今年も頼みます！", "守備がすばらしい", "チャンスに強い！", "サインもらいました", "打ってくれ〜！", "ずっと応援してます",
               "最高の選手です", "次はホームラン！", "けがに気をつけて", "球場で見ました！", "背番号が好きです"}
local titles = {{1, 2, 100}, {2, 1, 50}, {3, 3, 10}, {0, 0, 0}}

local function author(id)
    local who, title = person(id), titles[id % 4 + 1]
    return object {userId = id, name = who.name, imgPath = who.imgPath, teamId = who.teamId,
                   achievement = object {category = title[1], scoreType = title[2], requiredScore = title[3]}}
end

function bookComments(id)
    local kept = player.book.comments[tostring(id)]
    if kept then return kept end
    kept = {}
    for number = 1, tonumber(id) * 3 % 48 do
        kept[number] = object {id = tonumber(id) * 1000 + number, user = author(2001 + (id + number * 7) % 30), text = lines[(id + number) % #lines + 1],
                               good = number == 1 and 1203 or number * 31 % 60, bad = number * 17 % 9, state = 0, postAt = date("MM/dd HH:mm", -4000 * number)}
    end
    player.book.comments[tostring(id)] = kept
    return kept
end

function bookBoard(id, page)
    local all, list = bookComments(id), {}
    for place = page * pageSize + 1, math.min((page + 1) * pageSize, #all) do list[#list + 1] = copy(all[place]) end
    local isOpen = player.book.lastComment == 0 or now() - player.book.lastComment > 86400
    return object {totalComment = #all, state = isOpen and 1 or 0, achvPath = "img/prize/%d1_%d2_%d3.png", commentList = list}
end

function bookOwnComment(text)
    local id = player.book.nextComment
    player.book.nextComment, player.book.lastComment = id + 1, now()
    return object {id = id, user = author(player.user.id), text = text, good = 0, bad = 0, state = 3, postAt = date("MM/dd HH:mm")}
end

-- The comment with that id, its place and its board.
function bookComment(id)
    for _, board in pairs(player.book.comments) do
        for place, each in ipairs(board) do if each.id == tonumber(id) then return each, place, board end end
    end
    refuse("そのコメントは削除されました", "errorMsg")
end
