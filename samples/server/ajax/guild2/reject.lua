-- {"mi": "2008"}
local league, id = onlyLeader(), math.tointeger(tonumber(args.mi))
assert(remove(league.members, id), "nobody like that is in the league")
remove(league.subs, id)
return {message = person(id).nm .. "を除名しました"}
