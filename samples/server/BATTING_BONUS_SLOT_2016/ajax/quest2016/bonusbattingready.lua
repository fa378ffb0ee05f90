-- {"areaId": 108}
bonus = object {success = {}, fault = {reward(table.unpack(consolation))}}
for i, prize in ipairs(slotPrizes) do bonus.success[i] = reward(table.unpack(prize)) end
