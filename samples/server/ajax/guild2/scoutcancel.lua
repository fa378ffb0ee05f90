-- {"mi": "2012"}
remove(onlyLeader(true).scouts, math.tointeger(tonumber(args.mi)))
return {message = "スカウトを取り下げました"}
