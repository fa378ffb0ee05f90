-- {"subAbId": 2205, "ucId": "5301", "fromsub?": 0}
-- Takes it out of the card's slots.
local owned = player.cards[math.tointeger(tonumber(args.ucId))]
if not owned then refuse("選手が見つかりません", "errorMsg") end
for slot = 1, 5 do
    if owned.subAb["ab" .. slot] == math.tointeger(tonumber(args.subAbId)) then
        owned.subAb["ab" .. slot], owned.subAb["abn" .. slot] = 0, ""
        owned.subAb.lv = math.max(owned.subAb.lv - 1, 0)
    end
end
return changed({args.ucId}, {ucSubAbility = copy(owned.subAb)})
