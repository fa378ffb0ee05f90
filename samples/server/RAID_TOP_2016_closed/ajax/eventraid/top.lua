-- The event is over: it tells the final ranks once.
local isTold = not player.raid.isOpen
player.raid.isOpen = false
local top = raidTop()
if not isTold then
    top.fixedRanking, top.rankingIncentives, top.guildRankingIncentives = 18, {gain("money", 5000)}, {gain("bc", 1)}
    top.achieveIncentives, top.achieveInfo = {gain("bc", 3)}, object {winCnt = 1000, userWinCnt = 4, text = ""}
end
return top
