-- {"regionId": 4}
local region = math.tointeger(tonumber(args.regionId))
local effect, before, after = finishCamp(region)
local isReset = dealCampsAnew()
return object {isFull = false, addExpEffectParam = effect, beforeCampData = before, isReset = isReset, isLoop = player.camp.loop,
               afterCampData = after, afterCampDatas = isReset and campDatas() or nil}
