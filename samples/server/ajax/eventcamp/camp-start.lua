-- {"regionId": 1, "ucId": "5304", "slots?": "1,3,3"}
local camp, card = campOf(args), player.cards[math.tointeger(tonumber(args.ucId))]
local data = campData(math.tointeger(tonumber(args.regionId)))
if not card or card.isCamp then refuse("選手が見つかりません", "errorMsg") end
if camp.status ~= 1 then refuse("このキャンプ地は使えません", "errorMsg") end
local choices = camp.type == 1 and 3 - card.limitBreak.lv or camp.type == 5 and 1 or 0
assert(#split(args.slots) == choices, "this camp trains another number of parameters")
if player.camp.mile < data.requiredMile then refuse("マイルが足りません", "errorMsg") end
player.camp.mile = player.camp.mile - data.requiredMile
for _, item in ipairs(player.camp.box) do
    if item.type == camp.type and item.level == camp.level then item.count = math.max(item.count - 1, 0) end
end
local rate = card.chara.team % 9 + 1 == data.region and 0.75 or 1
camp.status, camp.card, camp.slots, camp.till = 2, math.tointeger(tonumber(args.ucId)), args.slots, now() + math.floor(data.time * rate * 60)
card.isCamp = true
return object {campData = campData(data.region), mile = player.camp.mile}
