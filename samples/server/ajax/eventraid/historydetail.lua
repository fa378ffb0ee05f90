-- {"bossId": 5}
for _, boss in ipairs(player.raid.history) do
    local rank = raidRank(boss)
    if boss.id == tonumber(args.bossId) then return object {attack = boss.mine, ranking = rank, boss = raidPast(boss)} end
end
refuse("記録がありません")
