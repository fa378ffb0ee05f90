-- {"feature": 1}
local feature = tonumber(args.feature)
players = feature == 1 and ownerTeam() or ownerOffers(feature)
