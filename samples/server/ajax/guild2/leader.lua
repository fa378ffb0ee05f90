-- {"mi": "2001"}
local league, id = onlyLeader(), math.tointeger(tonumber(args.mi))
remove(league.subs, id)
league.leader = id
return {message = person(id).nm .. "さんに代表権を委譲しました"}
