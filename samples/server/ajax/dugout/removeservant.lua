-- {"ucId": "5334", "masterUCId": "5301", "slot": 1}
local master = player.cards[tonumber(args.masterUCId)]
for kind, slot in ipairs(master.servants) do
    if slot.ucId == args.ucId then release(master, kind) end
end
return changed({args.masterUCId, args.ucId})
