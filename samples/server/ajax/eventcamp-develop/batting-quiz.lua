-- {"id": 5}
player.camp.quiz = math.tointeger(tonumber(args.id))
