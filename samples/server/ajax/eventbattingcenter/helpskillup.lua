-- {"helpSkill": 1}
local id = tostring(math.tointeger(tonumber(args.helpSkill)))
local levels = player.center.skills
pay("stars", 10 + 10 * levels[id], player.center)
levels[id] = levels[id] + 1
return object {helpSkill = helpSkills(), afterStar = player.center.stars, message = "習得しました"}
