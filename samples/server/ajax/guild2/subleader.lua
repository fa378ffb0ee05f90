-- {"mi": "2002"}
local league, id = onlyLeader(), math.tointeger(tonumber(args.mi))
if remove(league.subs, id) then return {message = person(id).nm .. "さんを副代表から解任しました"} end
table.insert(league.subs, id)
return {message = person(id).nm .. "さんを副代表に任命しました"}
