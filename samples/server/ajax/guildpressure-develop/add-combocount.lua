-- {"count": 5}
player.pressure.combo = player.pressure.combo + math.tointeger(tonumber(args.count))
