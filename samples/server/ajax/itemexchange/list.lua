-- {"featureIds?": "3,5", "excTypes?": "301,501", "featureId?": 204, "excType?": 1}
if args.featureId then
    local comic = exchangeFeature(args.featureId)
    return object {ver = "1", userExcStatus = exchangeStatus(comic), itemList = exchangeOffers(comic)}
end
local pages = object {}
for _, id in ipairs(split(args.featureIds)) do
    local feature = exchangeFeature(id)
    pages[tostring(id)] = object {title = feature.title, userExcStatus = exchangeStatus(feature), itemList = exchangeOffers(feature)}
end
return object {exchangeData = pages}
