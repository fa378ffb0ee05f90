-- {"featureId": 3, "excType": 301, "excItemId": 33, "count": 2}
local feature, count = exchangeFeature(args.featureId), tonumber(args.count)
assert(feature.excType == tonumber(args.excType), "this isn't the kind of the exchange")
for _, offer in ipairs(feature.offers) do
    if offer.id == tonumber(args.excItemId) then
        if offer.limit and (offer.taken or 0) + count > offer.limit then refuse("交換できる数を超えています", "errorMsg") end
        pay("medal", offer.price * count, feature)
        offer.taken = (offer.taken or 0) + count
        gain(offer.what, offer.count * count)
        local gift = reward(offer.what, offer.count)
        gift.id = offer.id
        return object {exchanged = object {count = count, items = {gift}}, userExcStatus = exchangeStatus(feature)}
    end
end
refuse("交換できません", "errorMsg")
