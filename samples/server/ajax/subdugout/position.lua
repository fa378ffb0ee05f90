-- {"ucids1": "5304,5307,5302,5308,5309,5303,5305,5301,5306,5418,5212,5213,5214,5220,5215,5216,5222,5223,5217", "ucids2": "5304,5307,5302,5308,5309,5303,5305,5301,5306,5418,5212,5213,5214,5220,5215,5216,5222,5223,5217", "battingOrderUcIds": "5301,5302,5303,5304,5305,5306,5307,5308,5309"}
local cup, rule = player.cup, player.cup.rules.allContainingIs[1].kvp[1]
local before = cup.slots
-- After a lost answer the view still has the team before the last save.
assert(args.ucids1 == table.concat(before, ",") or args.ucids1 == cup.knownTeam, "the team wasn't stored like this")
cup.slots = split(args.ucids2)
if rule.key == "cost" and cupCost() > rule.values[1] then
    local cost = cupCost()
    cup.slots = before
    refuse(("総コストが%dです。\n大会ルールの%d以内に編成してください。"):format(cost, rule.values[1]), "errorMsg")
end
cup.knownTeam = args.ucids1
cup.battingOrder = split(args.battingOrderUcIds)

-- Who takes the captain's place is captain.
for slot, id in ipairs(before) do
    if tostring(id) == player.user.subLeaderUserCharaId then
        local stays = false
        for _, each in ipairs(cup.slots) do stays = stays or each == id end
        if not stays then player.user.subLeaderUserCharaId = tostring(cup.slots[slot]) end
    end
end
return inCup(function() return changed(allCardIds(), {msg = "大会のオーダーを保存しました"}) end)
