-- A GRAND ZONE opens in some seconds.
local raid = player.raid
if not raid.rush or not raid.rush.glorious then raid.rush = object {from = now() + 6, to = now() + 5400, glorious = true} end
return raidTop()
