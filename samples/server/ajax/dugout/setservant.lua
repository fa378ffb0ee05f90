-- {"ucId": "5332", "masterUCId": "5302", "slot": 1, "oldServantId?": "5334"}
local master, support = player.cards[tonumber(args.masterUCId)], player.cards[tonumber(args.ucId)]
local kind = ({[0] = 1, 2, 4, 5})[tonumber(args.slot)] or 3
release(master, kind)
support.isServant = true
master.servants[kind] = servant(support, kind)
return changed({args.masterUCId, args.ucId, args.oldServantId})
