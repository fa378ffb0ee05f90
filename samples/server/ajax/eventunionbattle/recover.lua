-- {"itemId": 2, "itemCount": 1}
local battle = unionEnergy()
if tonumber(args.itemId) == 9 then
    if battle.sos == 1 then refuse("SOSは1戦で1回までです") end
    battle.sos = 1
end
refill(battle, args)
return unionTop()
