-- {"regionId": 4}
local camp = player.camp.camps[math.tointeger(tonumber(args.regionId))]
if camp.till then camp.till = now() + 3 end
