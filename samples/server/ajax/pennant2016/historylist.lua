-- {}
local lists = {home = {}, visitor = {}, free = {}}
for id, known in pairs(player.matches) do
    if known.kind == "race" or known.kind == "free" then
        local played = match(id)
        local list = lists[known.kind == "free" and "free" or known.isHome and "home" or "visitor"]
        local other = person(known.opponent)
        table.insert(list, 1, object {
            battleStatusId = id, targetUserSummary = other, targetLeaderThumbPath = other.thumbPath,
            score = played.battleData.total[played.own], targetScore = played.battleData.total[3 - played.own],
            result = known.won and 1 or 0, point = known.points})
    end
end
return object(lists)
