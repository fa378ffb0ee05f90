-- {"ucIds": "5341", "fromFarm": "0"}
local ids = leaving(args.ucIds)
for _, id in ipairs(ids) do
    gain(41, 5)
    player.cards[id] = nil
end
return object {msg = "指南書を" .. 5 * #ids .. "冊手に入れました"}
