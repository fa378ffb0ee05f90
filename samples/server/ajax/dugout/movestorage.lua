-- {"roomId": 12, "ucIds": "5721"}
local ids, room = leaving(args.ucIds), math.tointeger(tonumber(args.roomId))
if #cardsIn(room) + #ids > 50 then refuse("ファームが一杯です", "errorMsg") end
for _, id in ipairs(ids) do player.cards[id].room = room end
return object {msg = #ids .. "人の選手を移動しました"}
