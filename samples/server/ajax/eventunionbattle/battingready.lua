-- {"areaId": 1, "energy": 1}
-- More energy makes each hit worth more.
local battle = unionEnergy()
pay("energy", args.energy, battle)
battle.area = math.tointeger(tonumber(args.areaId))
area = battle.areas[battle.area]
league = battle.league == 3 and 3 or 2
score = 25 * math.tointeger(tonumber(args.energy))
