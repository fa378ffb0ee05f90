-- {"point": 1000}
player.slugger.total = tonumber(args.point)
