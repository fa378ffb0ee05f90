-- {"stageId": 108, "itemId?": 1}
played = tryStage(args)
played.continueCount = args.itemId and (played.continueCount or 0) + 1 or 0
play = copy(played.pitching or {stageType = 8})
play.id, play.missions, play.continueCount = played.id, copy(played.missions), played.continueCount
play.isContinued = played.continueCount > 0
play.continueItemCount = object {potionCount = 1, potionLightCount = 2}
players = play.remainBall and slingPlayers() or object {
    pitchers = {pitcher(5212), pitcher(5213), pitcher(5215), pitcher(5217)},
    batters = {batter(701), batter(704), batter(706)}, catcher = batter(5304)}
