-- {"userEMCId": 7301}
uc = ownerCard(tonumber(args.userEMCId))
