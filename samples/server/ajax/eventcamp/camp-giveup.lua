-- {"regionId": 4}
local camp, region = campOf(args), math.tointeger(tonumber(args.regionId))
if camp.status ~= 2 then refuse("キャンプ中ではありません", "errorMsg") end
player.camp.mile = player.camp.mile + campData(region).requiredMile
player.cards[camp.card].isCamp = nil
camp.status, camp.card, camp.till, camp.slots = 1, nil, nil, nil
return object {isFull = false, mile = player.camp.mile, campData = campData(region)}
