-- {"stageId": 108}
played = tryStage(args)
