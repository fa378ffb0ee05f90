-- {"point": 1000, "stageId": 101}
local event, rank = player.struckout, tonumber(args.stageId) - 100
event.total = event.total + tonumber(args.point)
if event.best[rank] then event.best[rank] = event.best[rank] + tonumber(args.point) end
