-- The player was interrupted in an attack.
local raid = player.raid
if not raid.first then
    raid.first = meetRaidBoss()
    beginRaidAttack(1)
end
return raidTop()
