-- {"ty": 1}
local league, kind = onlyLeader(), tostring(math.tointeger(tonumber(args.ty)))
local rank = (league.facilities[kind] or 0) + 1
payLeague(facilityPrice(rank))
league.facilities[kind] = rank
tell(19, kind, tostring(rank))
return {facilityMaster = facilityMaster(), facilityInfo = facilityInfo(league)}
