-- {"lineup": "5301,5302,5303,5304,5305,5306,5307,5308,5309,5310,5311,5212,5213,5214,5215,5216,5217,5418,0,5220,5221,5222,5223,5324,5325,5326,0", "pos": "5304,5307,5302,5308,5309,5305,5301,5303,5306", "leader": "5301", "prevLeader": "5301", "prevLineup": "5301,5302,5303,5304,5305,5306,5307,5308,5309,5310,5311,5212,5213,5214,5215,5216,5217,5418,0,5220,5221,5222,5223,5324,5325,5326,0", "prevPos": "5304,5307,5302,5308,5309,5303,5305,5301,5306", "finish": "0"}
local lineup, pos = teamIds()
local stored = table.concat(lineup, ",") .. table.concat(pos, ",") .. player.user.leaderUserCharaId
local known = args.prevLineup .. args.prevPos .. args.prevLeader
-- After a lost answer the view still has the team before the last save.
assert(known == stored or known == player.user.knownTeam, "the team wasn't stored like this")
if yes(args.finish) then
    lineUp(args.lineup, args.pos)
    player.user.leaderUserCharaId = args.leader
    player.user.knownTeam = known
    return like("dugout/top", args)
end
local before, subBefore = activeAbilities(), activeSubAbilities()
local reply = object()
tryTeam(args.lineup, args.pos, function()
    local after, subAfter = activeAbilities(), activeSubAbilities()
    reply.totalCapa = strength()
    reply.upAbilities, reply.downAbilities = gained(before, after), gained(after, before)
    reply.upActiveSubAbi = changedSubAbilities(subBefore, subAfter, "upCount")
    reply.downActiveSubAbi = changedSubAbilities(subAfter, subBefore, "downCount")
    reply.incentiveBonus = incentiveBonus()
end)
return reply
