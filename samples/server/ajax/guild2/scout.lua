-- {"gi": 78, "md": 2}
local league = otherLeague(args.gi)
remove(player.leagues.scouts, league.id)
if tonumber(args.md) == 2 then return {message = "スカウトを断りました"} end
join(league)
return {message = "「" .. league.nm .. "」に加入しました！"}
