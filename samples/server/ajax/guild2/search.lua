-- {"ap": 1, "nw": 0, "pg": 0, "nm?": "夕やけ", "ty?": 5}
local found = {}
for _, league in ipairs(player.leagues.others) do
    local fits = not args.nm or league.nm:find(args.nm, 1, true)
    if args.ty and tonumber(args.ty) ~= league.ty then fits = false end
    if yes(args.ap) and (league.mc or 0) >= (league.mm or 99) then fits = false end
    if fits and tonumber(args.pg) == 0 then found[#found + 1] = guild(league) end
end
return {guildInfoList = found}
