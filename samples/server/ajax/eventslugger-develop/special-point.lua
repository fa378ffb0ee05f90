-- {"point": 1000}
player.slugger.special = tonumber(args.point)
