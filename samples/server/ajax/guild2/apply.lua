-- {"mi": "2009", "md": 1}
local league, id = onlyLeader(), math.tointeger(tonumber(args.mi))
assert(remove(league.pending, id), "nobody like that has applied")
if tonumber(args.md) == 2 then return {message = "申請を却下しました"} end
table.insert(league.members, id)
return {message = person(id).nm .. "さんが加入しました！"}
