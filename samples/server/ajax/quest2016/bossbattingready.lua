-- {"stageId": 108, "itemId?": 1}
played = tryStage(args)
