-- {"stageId": 108}
played = stage(args.stageId)
