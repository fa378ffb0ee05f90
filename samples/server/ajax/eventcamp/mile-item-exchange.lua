-- {"key": 3}
buyForMiles(math.tointeger(tonumber(args.key)))
return mileItems()
