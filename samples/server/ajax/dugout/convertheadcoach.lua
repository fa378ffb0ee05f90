-- {"ucIds": "5341,5342", "fromFarm": "0"}
local ids = leaving(args.ucIds)
table.sort(ids)
for _, id in ipairs(ids) do
    local other = card(id).charaId == "341" and 342 or 341
    local new = card(other)
    new.id = tostring(id)
    player.cards[id] = new
end
return object {coachList = cards(ids)}
