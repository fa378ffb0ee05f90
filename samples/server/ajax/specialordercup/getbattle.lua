-- {"battleStatusId": 901, "homeUserId": 2004, "referer?": "winners"}
local played = match(args.battleStatusId)
return object {battleStatusId = played.id, side = played.side, battleData = played.battleData}
