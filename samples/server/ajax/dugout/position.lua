-- {"ucid1": 5301, "ucid2": 5331}
local first, second = player.cards[math.tointeger(args.ucid1)], player.cards[math.tointeger(args.ucid2)]
first.lineup, second.lineup = second.lineup, first.lineup
first.pos, second.pos = second.pos, first.pos
for _, one in ipairs {first, second} do
    local other = one == first and second or first
    if player.user.leaderUserCharaId == one.id and one.lineup == 0 then player.user.leaderUserCharaId = other.id end
end
return changed({first.id, second.id}, {msg = first.chara.name .. "と" .. second.chara.name .. "を入れ替えました",
                                       my = names.user(), incentiveBonus = incentiveBonus()})
