-- {"lineup": "301,302,303,304,305,306,307,308,309,0,0,212,213,214,215,216,217,0,0,220,0,222,223,0,0,0,0", "pos": "304,307,302,308,303,310,301,305,306", "prevLineup": "", "prevPos": "", "isFinish": "0"}
ownerLineUp(args.lineup, args.pos)
return like("eventmanagement/playerlist", {feature = 1})
