-- {"cn": 15}
onlyLeader().cd = math.tointeger(tonumber(args.cn))
tell(2)
return {message = "加入条件を変更しました"}
