-- The player begins with a boss.
player.raid.first = player.raid.first or meetRaidBoss()
return raidTop()
