-- {"pg": 0}
local found = {}
for _, id in ipairs(player.leagues.scouts) do
    if tonumber(args.pg) == 0 then found[#found + 1] = guild(otherLeague(id)) end
end
return {guildInfoList = found}
