-- {"areaId": 13}
-- A treasure: a slot, or two home runs with something to lose in between.
local area = questArea(args.areaId)
if area.bonusBattingType == 2 then
    player.quest.step = 0
    game = {stadiumId = 5, bonus = {reward(table.unpack(consolation)), reward(3), reward(1, 3)}}
else
    local bonus = object {success = {}, fault = {reward(table.unpack(consolation))}}
    for i, prize in ipairs(slotPrizes) do bonus.success[i] = reward(table.unpack(prize)) end
    game = {globe = 4, stadiumId = 2, bonus = bonus}
end
