-- An EX RUSH ends in some seconds.
player.raid.rush = player.raid.rush or object {from = now() - 3600, to = now() + 8}
return raidTop()
