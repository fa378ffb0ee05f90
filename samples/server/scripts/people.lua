-- The other players: name, club, level. Their leader is card 701 for 2001, 702 for 2002 and so on.
local people = {
    [2001] = {"さくら監督", 8, 15}, [2002] = {"Taro", 3, 10}, [2003] = {"虎の子", 1, 20},
    [2004] = {"ナックル姫", 5, 12}, [2005] = {"九回裏", 11, 8},
    [2006] = {"とても長い名前の監督さん", 2, 99},
}
for id = 2007, 2030 do people[id] = {"監督" .. id - 2000, id % 12 + 1, 5 + id % 40} end

friends = {2001, 2002, 2003}
members = {2001, 2002, 2003, 2004, 2005, 2006, 2007, 2008}  -- of the player's league

-- Whom the player meets next.
function opponent() return ({2002, 2005, 2006})[turn("opponent", 3)] end

-- Somebody, under every name that some screen reads; the player himself, too. `more` adds members.
function person(id, more)
    id = math.tointeger(tonumber(id))
    local user = player.user
    local name, team, level, leader, area
    if id == user.id then
        name, team, level, area = user.name, user.team, user.lv, user.prefId
        leader = card(user.leaderUserCharaId)
    else
        name, team, level = table.unpack(people[id] or error(("there is no person %s: see scripts/people.lua"):format(id), 2))
        leader, area = card(id - 1300), id % 47 + 1
    end
    local thumb, big = picture(leader), picture(leader, "leader")
    local found = object {
        id = id, userId = id, uid = id, ui = id,
        name = name, nm = name, userName = name, teamName = name,
        team = team, teamId = team, ti = team, tid = team, userTeam = team,
        lv = level, level = level, prefId = area, prefectureId = area,
        thumbPath = thumb, leader = thumb, leaderImage = thumb, imgPath = thumb,
        imgUrl = big, leaderImgUrl = big, leaderCharaImgPath = big, lu = picture(leader, "cth:"),
        leaderChara = object {
            id = math.tointeger(leader.charaId), prof = leader.prof.id, name = leader.chara.name,
            rarity = leader.chara.rarity, rarityRank = leader.chara.rarityRank,
            season = leader.chara.season, team = leader.chara.team, pv = leader.chara.pv},
    }
    for member, value in pairs(more or {}) do found[member] = value end
    return found
end

-- All in order, the player with his points among them. The best of the others has `best`, the
-- rest a thirtieth less each. `among` leaves only these people, and the player.
function ranking(points, best, among)
    best = best or 1000
    local rows, isAmong = {{id = player.user.id, points = points}}, {}
    for _, id in ipairs(among or {}) do isAmong[id] = true end
    for place = 0, 29 do
        local id = 2001 + place
        if not among or isAmong[id] then rows[#rows + 1] = {id = id, points = best * (30 - place) // 30} end
    end
    table.sort(rows, function(a, b)
        if a.points ~= b.points then return a.points > b.points end
        return a.id < b.id
    end)
    for rank, row in ipairs(rows) do
        local user = person(row.id)
        local place = object {rank = rank, point = row.points, time = now()}
        rows[rank] = person(row.id, {rank = rank, rk = rank, point = row.points, sc = row.points,
                                     ranking = place, user = user, userSummary = user})
    end
    return rows
end

-- The player's rank in such a list.
function rankIn(rows)
    for rank, row in ipairs(rows) do
        if row.id == player.user.id then return rank end
    end
end

function rankAmong(points, best) return rankIn(ranking(points, best)) end
