-- {"subAbId": 9, "ucId": "5301"}
local owned, learnt = owned(args.ucId), subAbility(math.tointeger(tonumber(args.subAbId)))
for slot = 1, owned.subAb.maxLv do
    if owned.subAb["ab" .. slot] == 0 then
        pay(20 + learnt.star)
        owned.subAb["ab" .. slot], owned.subAb["abn" .. slot], owned.subAb.lv = learnt.id, learnt.name, owned.subAb.lv + 1
        return changed({args.ucId})
    end
end
refuse("これ以上習得できません", "errorMsg")
