-- {"subAbId": 7}
return {subAbility = subAbility(math.tointeger(tonumber(args.subAbId)))}
