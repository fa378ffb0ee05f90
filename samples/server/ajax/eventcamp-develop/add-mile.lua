-- {"mile": 1000}
player.camp.mile = math.max(player.camp.mile + math.tointeger(tonumber(args.mile)), 0)
