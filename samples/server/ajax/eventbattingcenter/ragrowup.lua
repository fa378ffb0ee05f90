-- {"userCharaId": "5331", "training": 3, "slot?": 2}
-- 2 main ability, 3 SP and awakening, 4 set efficiency, 6 grade. `slot` is the parameter.
local kind, slot = tonumber(args.training), math.tointeger(tonumber(args.slot or 0))
local card, price = trained(args.userCharaId), centerTraining()
local steps = card.steps
local function raise()
    if slot > 0 then card["p" .. slot] = card["p" .. slot] + 40 end
end
if kind == 2 then
    pay("stars", price.ability.require, player.center)
    steps.ability, card.abLv = steps.ability + 1, steps.ability + 1
elseif kind == 3 then
    pay("stars", (card.limitBreak.lv < 3 and price.limitBreak or price.awakening).require, player.center)
    card.limitBreak.lv = card.limitBreak.lv + 1
    raise()
elseif kind == 4 then
    pay("stars", price.servant.require, player.center)
    steps.servant = steps.servant + 1
else
    pay("stars", price.grade.require, player.center)
    card.grade.lv = card.grade.lv + 1
    raise()
end
return object {ra = centerCard(), training = centerTraining(), afterStar = player.center.stars}
