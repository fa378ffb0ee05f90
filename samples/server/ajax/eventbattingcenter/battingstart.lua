-- {"machine": 0, "difficulity": 1}
event = centerEvent(centerPlay(math.tointeger(tonumber(args.machine)), math.tointeger(tonumber(args.difficulity))))
