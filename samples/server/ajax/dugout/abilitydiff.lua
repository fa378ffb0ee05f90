-- {"ucid1": 5301, "ucid2": 5331}
local lineup, pos = teamIds()
local first, second = math.tointeger(args.ucid1), math.tointeger(args.ucid2)
for _, list in ipairs {lineup, pos} do
    for slot, id in ipairs(list) do
        list[slot] = id == first and second or id == second and first or id
    end
end
local before, reply = activeAbilities(), object()
tryTeam(lineup, pos, function()
    local after, cost = activeAbilities(), 0
    for _, one in pairs(player.cards) do cost = cost + (one.lineup > 0 and one.chara.cost or 0) end
    reply.totalCapa, reply.totalCost = strength(), cost
    reply.upAbilities, reply.downAbilities = gained(before, after), gained(after, before)
end)
return reply
