-- {"ids": "12"}
local price, wanted = 0, {}
for _, id in ipairs(split(args.ids)) do
    for _, offer in ipairs(player.cup.offers) do
        if offer.id == id and not offer.isUsed then
            price, wanted[#wanted + 1] = price + offer.money, offer
        end
    end
end
pay("money", price)
for _, offer in ipairs(wanted) do
    offer.isUsed = true
    player.cup.reinforce[offer.kind] = player.cup.reinforce[offer.kind] + offer.value
end
return object {msg = "チームを補強しました！", My = names.user()}
