-- {"rest": "301,302", "training": "303"}
spendOwnerEnergy()
before = copy(ownerTeam())
for _, id in ipairs(split(args.rest)) do
    local one = ownerPlayer(id)
    if one then one.condition = math.min(5, one.condition + 1) end
end
for _, id in ipairs(split(args.training)) do
    local one = ownerPlayer(id)
    if one then
        one.condition, one.levelRate = math.max(1, one.condition - 1), math.min(100, one.levelRate + 5)
        for n = 1, 3 do one.paramList[n] = one.paramList[n] + 4 end
    end
end
passDay(3)
