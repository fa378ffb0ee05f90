-- {"baseId": "5301", "materials": "23:2,24:1"}
local before, base, rate = card(args.baseId), owned(args.baseId), 0
for _, material in ipairs(split(args.materials)) do
    local id, count = material:match("(%d+):(%d+)")
    pay(math.tointeger(tonumber(id)), count)
    rate = rate + (id - 20) * count
end
if rate >= 100 or rate > 50 * turn("main ability", 2) then base.abLv = math.min(10, base.abLv + 1) end
return developed(args.baseId, before, {maxAbilityLv = 10})
