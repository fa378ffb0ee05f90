-- {"clear": 2, "hitTimings": "0,1,3", "hard?": 0, "hSeed": "h", "hTime": "1"}
endSugorokuGame(tonumber(args.clear), yes(args.hard))
