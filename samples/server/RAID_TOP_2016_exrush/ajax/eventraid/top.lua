-- An EX RUSH ends in some seconds. The next one comes in an hour.
player.raid.rush = player.raid.rush or object {from = now() - 3600, to = now() + 8}
local top = raidTop()
top.nextStarRush = object {startUTime = now() + 3600, endUTime = now() + 7200}
return top
