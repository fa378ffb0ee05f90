-- {"ri": 1, "pg": 0}
if tonumber(args.pg) > 0 then return {rankingCreateRanker = {}} end
local list = {}
for rank, id in ipairs {2003, 2001, 2005, player.user.id, 2004, 2002} do list[rank] = ranker(id, rank, rank == 6 and 0 or 15 - 2 * rank) end
return {rankingCreateRanker = list}
