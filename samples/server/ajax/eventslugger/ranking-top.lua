-- {}
worlds = {}
for id, point in ipairs(player.slugger.points) do
    worlds[id] = object {worldId = id, teamId = sluggerClub(id)}
    if point >= 0 then worlds[id].rankingSummary = sluggerRanking(point, 4000) end
end
