-- {"key": 3}
local offers = player.exchange
local offer = offers.items[tostring(args.key)] or offers.powers[tostring(args.key)]
if not offer or (offer.status or 1) ~= 1 then refuse("交換できません", "errorMsg") end
pay("medals", offer.price, player.cup)
if offer.what then gain(offer.what, offer.count) else offer.status = 2 end
return medalItems()
