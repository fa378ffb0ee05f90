-- The player begins with a boss. He has come back often, and has none of the raid's special cards.
player.raid.first = player.raid.first or meetRaidBoss()
local top = raidTop()
top.nextAttackCountBonus, top.nextMemberBonus = 112.5, 0
return top
