-- {"stageId": 21, "clear": 2, "dummy": 0.5}
endSugorokuGame(tonumber(args.clear), false)
