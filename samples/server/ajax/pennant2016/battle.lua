-- {"type": 102, "targetUserId": "2002"}
-- A new match. Its answer is that of its replay, with what it has brought.
local kind = tonumber(args.type)
if kind ~= 103 and matchesLeft() < 1 then refuse("本日の試合は終了しました") end
local id = playSeasonMatch(math.tointeger(tonumber(args.targetUserId)), kind)
drawOpponent()
local points = player.matches[id].points
return like("pennant2016/getbattle", {battleId = id},
            {pointDiff = player.matches[id].isHome and {-points, points} or {points, -points}})
