-- {"regionId": 1}
local region = math.tointeger(tonumber(args.regionId))
return object {regionId = region, campData = campData(region), campCharas = campCharas(region), subAbilities = campSubAbilities()}
