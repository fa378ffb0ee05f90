-- {"state?": 1}
local reply = object()
local stage = math.tointeger(tonumber(args.state or player.soc.stage))
local me = player.user.id
local function entry(id, rank, won, lost, behind, runs)
    local each = person(id)
    return object {
        data = object {id = tostring(id), name = each.name, team = each.team, prefId = each.prefId},
        standings = object {rank = rank, w = won, l = lost, wp = (".%03d"):format(won * 1000 // (won + lost)), behind = behind, sd = runs}}
end
local function meet(a, b, won, lost)
    return object {userA = object {userId = tostring(a), score = won}, userB = object {userId = tostring(b), score = lost}}
end

reply.My = object {data = object {id = tostring(me)}}
reply.state = stage
if stage < 2 then
    reply.EntryTeams = {
        entry(2004, 1, 7, 3, "-", 14), entry(me, 2, 6, 4, "1", 9), entry(2005, 3, 5, 5, "2", 1),
        entry(2003, 4, 5, 5, "2", -3), entry(2006, 5, 4, 6, "3", -8), entry(2002, 6, 3, 7, "4", -13)}
    reply.nodes = stage == 1 and {{meet(me, 2005, 2, 1)}, {meet(2004, me, 1, 2)}} or {}
else
    -- Eight teams in each round; the player wins his way to the final one.
    local base = 2003 + stage * 3
    local ids = {me, base, base + 1, base + 2, base + 3, base + 4, base + 5, base + 6}
    reply.EntryTeams = {}
    for place, id in ipairs(ids) do reply.EntryTeams[place] = entry(id, place, 1, 1, "-", 0) end
    reply.nodes = {
        {meet(ids[1], ids[2], 2, 0), meet(ids[3], ids[4], 1, 2), meet(ids[5], ids[6], 2, 1), meet(ids[7], ids[8], 0, 2)},
        {meet(ids[1], ids[4], 2, 1), meet(ids[5], ids[8], 2, 0)}, {meet(ids[1], ids[5], stage < 5 and 2 or 1, stage < 5 and 0 or 2)}}
    reply.tournamentTitle = cupName .. " トーナメント"
    reply.prevState = stage > 2 and stage - 1 or nil
    reply.nextState = stage < 5 and stage + 1 or nil
end
return reply
