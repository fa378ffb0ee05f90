-- {"ucId": "5302"}
player.user.subLeaderUserCharaId = args.ucId
return object {msg = card(args.ucId).chara.name .. "をキャプテンにしました", My = names.user()}
