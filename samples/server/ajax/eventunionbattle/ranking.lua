-- {"rankingType": 0}
-- 0 of this battle, 1 of all
local battle, isTotal = player.unionbattle, tonumber(args.rankingType) == 1
local termRank, totalRank = rankAmong(battle.term, 5000), rankAmong(battle.total, 40000)
local rows = isTotal and ranking(battle.total, 40000) or ranking(battle.term, 5000)
local top, around, own = {}, {}, isTotal and totalRank or termRank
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
                     totalPoint = battle.total, totalRank = totalRank, termPoint = battle.term, termRank = termRank},
    [isTotal and "total" or "term"] = object {
        time = date("MM/dd HH:mm"), topUserRanking = top, userRanking = around,
        rankingRewards = object {rewards = {band(1, 1, "bc", 10), band(2, 2, "bc", 5), band(3, 3, "bc", 3),
                                            band(4, 10, "ticket", 3), band(11, 31, "money", 5000)}, loops = {}},
        pointRewards = object {nextPt = 500 - battle.total % 500, rewards = points, loops = {}}}}
