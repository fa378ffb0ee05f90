-- {}
local best = struckoutBest()
rows, guild, near = struckoutRanking(best), nil, {}
if player.league then guild = object {time = date("MM/dd HH:mm") .. " 時点", list = struckoutRanking(best, player.league.members)} end
mine = rankIn(rows)
for i = math.max(1, mine - 5), math.min(#rows, mine + 5) do near[#near + 1] = rows[i] end
