-- The fight against a boss has been counted.
local raid = player.raid
if not raid.first then
    raid.first = meetRaidBoss(10)
    endRaidAttack(200000)
    raid.last, raid.reached, raid.boss, raid.result = nil, nil, nil, raid.boss
end
return raidTop()
