-- {"monthDay": 20250415}
local reply = object()
local played = socBattles(socDay(args.monthDay))
if #played == 0 then played = socBattles(-1) end  -- older days look like yesterday
reply.isTournament = player.soc.stage > 1
reply.battleIds, reply.battle = played, {socBattle(played[1])}
return reply
