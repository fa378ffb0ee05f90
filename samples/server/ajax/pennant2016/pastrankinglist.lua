-- {"rankingNum": 1, "isTotalScroll?": true}
-- The first request brings both rankings, further ones a page of the first.
local from = math.tointeger(tonumber(args.rankingNum))
if yes(args.isTotalScroll) then return object {pageList = {rankingPage(from, 50, 3000)}} end
return object {playerStatus = rankingStatus(), pageList = {rankingPage(from, 50, 3000), rankingPage(1, 30, 1600)}}
