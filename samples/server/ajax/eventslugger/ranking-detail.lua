-- {"type": "3", "worldId?": 1}
local event, kind = player.slugger, tonumber(args.type)
local points = kind == 1 and event.best or kind == 2 and event.total or sluggerHigh(tonumber(args.worldId))
mine, rows = sluggerRanking(points, kind == 1 and 9000 or kind == 2 and 90000 or 4000)
near, guild = {}, {}
for rank = math.max(1, mine.rank - 8), math.min(#rows, mine.rank + 8) do near[#near + 1] = rows[rank] end
for _, row in ipairs(rows) do
    if row.id == player.user.id or row.id <= 2008 then guild[#guild + 1] = row end
end
