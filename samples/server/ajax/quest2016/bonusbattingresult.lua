-- {"bonusId": 13, "hitTiming": "3", "doesDropOut": false, "hSeed": "h", "hTime": "1"}
local quest, isHomeRun = player.quest, tonumber(args.hitTiming) == 3
if questArea(args.bonusId).bonusBattingType ~= 2 then  -- a home run starts the slot
    incentives = {gain(table.unpack(isHomeRun and slotPrizes[turn("slot", #slotPrizes)] or consolation))}
elseif yes(args.doesDropOut) then  -- he keeps what the first home run brought
    incentives = {gain(3)}
elseif not isHomeRun then
    incentives = {gain(table.unpack(consolation))}
else
    quest.step = (quest.step or 0) + 1
    incentives = {quest.step == 1 and reward(3) or gain(1, 3)}
end
clearBonus(args.bonusId)
