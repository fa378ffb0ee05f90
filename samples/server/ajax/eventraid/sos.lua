-- {"bossId": 8}
local boss = player.raid.boss or refuse("強敵はもういません")
assert(boss.id == tonumber(args.bossId), "the player fights another boss")
return object {resultText = callRaidHelp()}
