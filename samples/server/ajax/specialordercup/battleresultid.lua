-- {"monthDay": 20250416, "battleId": 42}
local reply = object()
reply.isTournament = player.soc.stage > 1
reply.battle = {socBattle(args.battleId)}
return reply
