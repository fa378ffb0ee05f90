-- {"gi": 78}
player.leagues.applied = otherLeague(args.gi).id
return {message = "加入を申請しました"}
