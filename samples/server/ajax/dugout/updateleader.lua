-- {"ucId": "5302"}
player.user.leaderUserCharaId = args.ucId
return object {msg = card(args.ucId).chara.name .. "をキャプテンにしました", my = names.user()}
