-- {"type": 1}
-- 0 the first thirty, 1 around the player, 2 of his league
local rows, kind = ranking(player.sugoroku.fans, 3000), tonumber(args.type)
local mine, own, shown = {}, 1, {}
for rank, row in ipairs(rows) do
    if row.id == player.user.id then mine, own = row, rank end
end
local isMember = {[player.user.id] = true}
for _, id in ipairs(members) do isMember[id] = true end
for rank, row in ipairs(rows) do
    local isShown = rank <= 30
    if kind == 1 then isShown = math.abs(rank - own) <= 10 end
    if kind == 2 then isShown = player.league ~= nil and isMember[row.id] ~= nil end
    if isShown then shown[#shown + 1] = row end
end
return object {time = date("MM/dd HH:mm"), myRecord = mine, rankingList = shown}
