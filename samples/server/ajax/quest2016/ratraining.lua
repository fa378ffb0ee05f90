-- {"training": 2, "level": 2, "slot": 0, "userCharaId": "5305"}
-- 1 levels, 2 main ability, 3 SP and awakening, 4 set efficiency, 6 grade. `slot` is the parameter.
local kind, slot = tonumber(args.training), tonumber(args.slot)
card = trained(args.userCharaId)
local steps, bought = raSteps(card), card.steps

if kind == 1 then
    local levels, price = raLevels(card), 0
    local goal = levels[math.tointeger(tonumber(args.level)) - card.lv + 1] or refuse("レベルが正しくありません")
    for _, each in ipairs(levels) do
        if each.level < goal.level then price = price + each.requireSpirits end
    end
    pay("spirits", price)
    card.lv, card.p1, card.p2, card.p3 = goal.level, goal.params["1"], goal.params["2"], goal.params["3"]
    rise(card)
elseif kind == 2 then
    -- A step whose answer got lost may be sent again.
    if tonumber(args.level) > bought.ability then
        pay("spirits", steps.ability.require)
        bought.ability, card.abLv = bought.ability + 1, bought.ability + 1
    end
elseif kind == 3 then
    pay("spirits", (card.limitBreak.lv < 3 and steps.limitBreak or steps.awakening).require)
    local level = card.limitBreak.lv
    assert((slot > 0) == (level < 3), "each of the first three levels gives a parameter")
    card.limitBreak.lv = level + 1
    if slot > 0 then spend(card, level, {slot}, 40) end
elseif kind == 4 then
    pay("spirits", steps.servant.require)
    bought.servant = bought.servant + 1
else
    pay("spirits", steps.grade.require)
    card.grade.lv, card.grade["param" .. slot] = card.grade.lv + 1, card.grade["param" .. slot] + 1
    card["p" .. slot] = card["p" .. slot] + 40
end
