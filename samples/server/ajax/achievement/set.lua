-- {"achievementId": 101}
player.titles.worn = tonumber(args.achievementId)
return object {success = true}
