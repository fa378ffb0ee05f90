-- {"roomId": 11}
return object {list = cardsIn(math.tointeger(tonumber(args.roomId)))}
