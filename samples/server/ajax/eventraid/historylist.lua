-- {"pageNum": 0, "clear": 0}
if yes(args.clear) then takeRaidResult() end
local rows = {}
for place, boss in ipairs(player.raid.history) do
    local rank = raidRank(boss)
    rows[place] = object {attack = boss.mine, ranking = rank, boss = raidPast(boss)}
end
return object {list = rows}
