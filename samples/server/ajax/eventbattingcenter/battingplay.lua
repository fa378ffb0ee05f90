-- {"ht": 3, "direction": 2, "hitTarget": 1, "machine": 0, "difficulity": 1, "targetHitCount": 1, "treasureHitCount": 0, "bombHitCount": 0, "targetIds": "0", "useAntiHideBall": 0, "useSenkyugan": 1, "useForceCenter": 0, "useForceHippari": 0, "useForceNagashi": 0, "useHighSpeedSwing": 0, "hSeed": "h", "hTime": "1"}
local play = centerPlay(math.tointeger(tonumber(args.machine)), math.tointeger(tonumber(args.difficulity)))
showResult = centerPitch(play, args)
local more = showResult and endCenterPlay(play) or object()
result, incentive, treasureInce, effectParam = more.result, more.incentive, more.treasureInce, more.effectParam
