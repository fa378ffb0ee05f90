-- {"battleId": 502}
local played = match(args.battleId)
return object {battleStatusId = played.id, side = played.side, battleData = played.battleData}
