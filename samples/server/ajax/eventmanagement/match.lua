team, rivals = rivalTeam()
mine = {}
for _, one in ipairs(ownerTeam()) do
    if one.lineup > 0 and one.lineup < 10 then mine[#mine + 1] = one end
end
table.sort(mine, function(a, b) return a.lineup < b.lineup end)
