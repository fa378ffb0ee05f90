-- {"start": 1, "useCost": 1}
boss = beginRaidAttack(tonumber(args.useCost))
