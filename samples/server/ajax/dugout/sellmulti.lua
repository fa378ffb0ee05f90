-- {"ucIds": "5701,5702", "fromFarm": "0"}
local ids = leaving(args.ucIds)
for _, id in ipairs(ids) do
    gain("money", player.cards[id].chara.price)
    player.cards[id] = nil
end
return object {msg = #ids .. "人の選手を売却しました"}
