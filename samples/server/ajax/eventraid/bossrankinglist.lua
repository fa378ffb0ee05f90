-- {"bossId": 5, "pageNum": 0}
local found = player.raid.boss
for _, boss in ipairs(player.raid.history) do
    if boss.id == tonumber(args.bossId) then found = boss end
end
if not found then refuse("記録がありません") end
local rank = raidRank(found)
return object {attack = found.mine, ranking = rank, boss = raidBoss(found), list = raidFighters(found)}
