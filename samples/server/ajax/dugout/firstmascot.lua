-- {"ucId": "5419"}
local mascot = player.cards[tonumber(args.ucId)]
local slot = mascot.chara.mainPos == 14 and 18 or 19
local before = inSlot(slot)
if before then before.lineup, before.pos = 0, 0 end
mascot.lineup = slot
return changed({args.ucId, before and before.id}, {msg = mascot.chara.name .. "が応援します"})
