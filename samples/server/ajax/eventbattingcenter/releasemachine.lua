-- {"machineLevel": 3}
player.center.released[tostring(math.tointeger(tonumber(args.machineLevel)))] = true
return object {result = true, myData = centerPlayer()}
