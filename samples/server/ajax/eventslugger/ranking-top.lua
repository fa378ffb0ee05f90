-- {}
worlds = {}
for id = 1, 12 do
    local point = sluggerHigh(id)
    worlds[id] = object {worldId = id, teamId = sluggerClub(id)}
    if point >= 0 then worlds[id].rankingSummary = sluggerRanking(point, 4000) end
end
