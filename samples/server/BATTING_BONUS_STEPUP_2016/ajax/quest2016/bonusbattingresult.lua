-- {"bonusId": 108, "hitTiming": "3", "doesDropOut": false}
-- The first home run, and the second one. Who leaves in between keeps the first reward, who then misses
-- has little.
local quest = player.quest
if yes(args.doesDropOut) then
    incentives = {gain(3)}
elseif tonumber(args.hitTiming) ~= 3 then
    incentives = {gain(table.unpack(consolation))}
else
    quest.step = (quest.step or 0) + 1
    incentives = {quest.step == 1 and reward(3) or gain(1, 3)}
end
clearBonus(args.bonusId)
