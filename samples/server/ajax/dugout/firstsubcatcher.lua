-- {"ucId": "5327", "lineup": 27}
local catcher, before = player.cards[tonumber(args.ucId)], inSlot(tonumber(args.lineup))
if before then before.lineup, before.pos = 0, 0 end
catcher.lineup = math.tointeger(args.lineup)
return changed({args.ucId, before and before.id}, {msg = catcher.chara.name .. "を控え捕手に設定しました", incentiveBonus = incentiveBonus()})
