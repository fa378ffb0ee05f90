-- {"worldId": 4}
player.slugger.world = tonumber(args.worldId)
