local function list(points, best, among)
    local found = {}
    for _, row in ipairs(ranking(points, best)) do
        local isAmong = not among or row.id == player.user.id
        for _, id in ipairs(among or {}) do isAmong = isAmong or id == row.id end
        if isAmong then row.rank, found[#found + 1] = #found + 1, row end
    end
    return found
end
local center, mine = player.center, centerPlayer()
local rate = tonumber(mine.clearRate) // 1
return object {
    userId = player.user.id, myData = mine,
    ranking = object {
        point = object {totalRanking = list(center.total, 20000), dailyRanking = list(center.today, 3000)},
        clearRate = object {friendRanking = list(rate, 90, friends), leagueRanking = list(rate, 90, members)}}}
