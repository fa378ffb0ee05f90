-- {"act": 3, "atk": 2}
-- Points of a level-up go to stamina and cost.
local user, act, atk = player.user, tonumber(args.act), tonumber(args.atk)
user.maxAct, user.maxAtk = user.maxAct + act, user.maxAtk + atk
user.growing = math.max(0, user.growing - act - atk)
