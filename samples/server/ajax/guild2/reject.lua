-- {"mi": "2008"}
local league, id = onlyLeader(), math.tointeger(tonumber(args.mi))
remove(league.members, id)
remove(league.subs, id)
return {message = person(id).nm .. "を除名しました"}
