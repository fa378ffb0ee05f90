-- {"ucIds": "5721"}
for _, id in ipairs(leaving(args.ucIds)) do player.cards[id].room = nil end
