-- {"ucId": "5301", "subAbId": 7}
local owned = player.cards[math.tointeger(tonumber(args.ucId))]
if not owned then refuse("そのカードは持っていません", "errorMsg") end
local subAb = owned.subAb
for n = 1, 5 do
    if subAb["ab" .. n] == math.tointeger(tonumber(args.subAbId)) then
        subAb["ab" .. n], subAb["abn" .. n] = 0, ""
    end
end
return {ucSubAbility = copy(subAb)}
