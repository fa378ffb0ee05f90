-- {"mode?": "once"}
return worldRanking(args.mode == "once")
