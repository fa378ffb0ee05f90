-- {"stageId": 108}
played = stage(args.stageId)
player.quest.combo = 10
player.user.act = 5
