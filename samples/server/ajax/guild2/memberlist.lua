-- {"md": 0, "pg": 0}
local ids = tonumber(args.md) == 2 and player.league.scouts or player.league.members
local list = {}
for _, id in ipairs(ids) do list[#list + 1] = leagueMember(id) end
if tonumber(args.md) == 0 then
    for _, id in ipairs(player.league.pending) do list[#list + 1] = leagueMember(id) end
end
return {memberInfoList = list}
