-- The exchanges: player.exchange has their offers, player.cup.medals the medals of the cup.

function medalItems()
    local function rows(offers)
        local list = {}
        for key, offer in pairs(offers) do
            local gift = offer.what and reward(offer.what, offer.count) or {text = offer.name, imgPath = "img/item/bat.png"}
            table.insert(list, object {name = gift.text, imgPath = gift.imgPath, imgVer = 1, medalCount = offer.price,
                                       key = math.tointeger(tonumber(key)), status = offer.status or 1})
        end
        return list
    end
    return object {medal = player.cup.medals, isJoinedSOC = true, items = rows(player.exchange.items),
                   powers = rows(player.exchange.powers)}
end

-- The comic's medals have one feature of their own.
function exchangeFeature(id)
    if tonumber(id) == 204 then return player.exchange.comic end
    for _, feature in ipairs(player.exchange.features) do
        if feature.featureId == tonumber(id) then return feature end
    end
    refuse("この交換は終了しました", "errorMsg")
end

function exchangeStatus(feature)
    local taken = {}
    for _, offer in ipairs(feature.offers) do
        if offer.taken then table.insert(taken, object {excId = offer.id, count = offer.taken}) end
    end
    return object {medal = feature.medal, exchangedCount = taken}
end

function exchangeOffers(feature)
    local list = {}
    for place, offer in ipairs(feature.offers) do
        local gift = reward(offer.what, offer.count)
        gift.id = offer.id
        table.insert(list, object {excItemId = offer.id, requirement = offer.price, imgVer = 1, order = place,
                                   limitCount = offer.limit or 0, items = {gift}})
    end
    return list
end
