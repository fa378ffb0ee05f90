-- {"ucId": "5301", "star": 3}
return object {ver = "1", subAbs = learnable(owned(args.ucId), math.tointeger(tonumber(args.star)))}
