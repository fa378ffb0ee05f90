-- {"clear": 2, "hitTimings": "0,1,3", "hSeed": "h", "hTime": "1"}
endSugorokuGame(tonumber(args.clear), yes(args.hard))
