-- {"ucIds": "5701"}
local ids = leaving(args.ucIds)
for _, id in ipairs(ids) do player.cards[id].room = "trade" end
return object {msg = #ids .. "人の選手をトレード要員にしました"}
