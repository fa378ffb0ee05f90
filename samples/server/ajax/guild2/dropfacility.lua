-- {"ty": 1}
local league, kind = onlyLeader(), tostring(math.tointeger(tonumber(args.ty)))
league.mn = league.mn + facilityPrice(league.facilities[kind] or 0) // 5
league.facilities[kind] = nil
tell(20, kind)
return {facilityMaster = facilityMaster(), facilityInfo = facilityInfo(league)}
