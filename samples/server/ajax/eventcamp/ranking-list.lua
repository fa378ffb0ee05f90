-- {"type": 0}
local rows, camp = ranking(player.camp.total, 6000), player.camp
local own, top, around = 1, {}, {}
for rank, row in ipairs(rows) do
    if row.id == player.user.id then own = rank end
end
for rank, row in ipairs(rows) do
    local place = object {rank = rank, mile = row.point, user = row.user}
    if rank <= 30 then top[#top + 1] = place end
    if math.abs(rank - own) <= 10 then around[#around + 1] = place end
end
local time = date("MM/dd HH:mm")
local function band(head, tail, ...)
    return object {headRank = head, tailRank = tail, borderText = "", incentives = {...}}
end
local rewards = {}
for mile = 500, 5000, 500 do rewards[#rewards + 1] = mileBand(mile) end
local loop = mileBand(1000)
return object {
    userRanking = object {userRank = own, time = time, rankingList = around},
    topUserRanking = object {userRank = own, time = time, rankingList = top},
    mileRewards = object {nextMile = 500 - camp.total % 500, time = time, rewards = rewards, loops = {loop}},
    rankingRewards = object {time = time, rewards = {
        band(1, 1, reward("bc", 10), reward("ticket", 5)), band(2, 2, reward("bc", 5), reward("ticket", 3)), band(3, 3, reward("bc", 3)),
        band(4, 10, reward("ticket", 2)), band(11, 31, reward("money", 5000))}}}
