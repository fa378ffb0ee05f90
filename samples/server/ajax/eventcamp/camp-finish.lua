-- {"regionId": 4}
local region = math.tointeger(tonumber(args.regionId))
local effect, before, after = finishCamp(region)
return object {isFull = false, addExpEffectParam = effect, beforeCampData = before, isReset = false, isLoop = player.camp.loop, afterCampData = after}
