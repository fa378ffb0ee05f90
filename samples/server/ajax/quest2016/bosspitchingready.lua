-- {"stageId": 108}
played = tryStage(args)
played.continueCount = args.itemId and (played.continueCount or 0) + 1 or 0
play = copy(played.pitching or {stageType = 8})
play.missions, play.continueCount = copy(played.missions), played.continueCount
play.continueItemCount = object {potionCount = 1, potionLightCount = 2}
