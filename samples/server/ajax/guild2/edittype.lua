-- {"ty": 2}
onlyLeader().ty = math.tointeger(tonumber(args.ty))
tell(2)
return {message = "リーグ方針を変更しました"}
