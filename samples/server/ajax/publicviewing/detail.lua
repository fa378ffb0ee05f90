-- {"gameId": 901, "timeInfo": 0, "timePlay": 0, "timeDetail": 0, "timeChat": 0, "timeInning": 0}
return liveGame(args.gameId)
