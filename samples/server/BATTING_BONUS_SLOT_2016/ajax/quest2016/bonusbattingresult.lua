-- {"bonusId": 108, "hitTiming": "3", "doesDropOut": false}
-- A home run starts the slot.
local isHomeRun = tonumber(args.hitTiming) == 3
incentives = {gain(table.unpack(isHomeRun and slotPrizes[turn("slot", #slotPrizes)] or consolation))}
clearBonus(args.bonusId)
