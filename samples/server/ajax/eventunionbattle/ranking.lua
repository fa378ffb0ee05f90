-- {"rankingType": 0}
-- 0 of this battle, 1 of all
local battle, isTotal = player.unionbattle, tonumber(args.rankingType) == 1
local terms, totals = ranking(battle.term, 5000), ranking(battle.total, 40000)
local function mine(rows)
    for _, row in ipairs(rows) do
        if row.id == player.user.id then return row.rank end
    end
end
local rows = isTotal and totals or terms
local top, around, own = {}, {}, mine(rows)
for rank, row in ipairs(rows) do
    if rank <= 30 then top[#top + 1] = row end
    if math.abs(rank - own) <= 15 then around[#around + 1] = row end
end
local function band(head, tail, what, count)
    return object {headR = head, tailR = tail, borderText = "", incentive = {reward(what, count)}}
end
local points = {}
for mark = 500, 5000, 500 do
    points[#points + 1] = object {pt = mark, incentive = {reward("money", mark)}}
end
return object {
    myData = object {id = player.user.id, teamId = player.user.team, teamName = player.user.name, lv = player.user.lv,
                     totalPoint = battle.total, totalRank = mine(totals), termPoint = battle.term, termRank = mine(terms)},
    [isTotal and "total" or "term"] = object {
        time = date("MM/dd HH:mm"), topUserRanking = top, userRanking = around,
        rankingRewards = object {rewards = {band(1, 1, "bc", 10), band(2, 2, "bc", 5), band(3, 3, "bc", 3),
                                            band(4, 10, "ticket", 3), band(11, 31, "money", 5000)}, loops = {}},
        pointRewards = object {nextPt = 500 - battle.total % 500, rewards = points, loops = {}}}}
