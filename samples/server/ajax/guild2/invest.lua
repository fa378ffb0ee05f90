-- {"mn": 50000, "it": 0}
pay("money", args.mn)
pay("league", args.it)
local amount = math.tointeger(tonumber(args.mn)) + 10000 * math.tointeger(tonumber(args.it))
player.league.mn = player.league.mn + amount
tell(12, ("%d万"):format(amount // 10000))
