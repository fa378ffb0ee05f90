-- {"ucid": "5336"}
pay("agent")
player.cards[tonumber(args.ucid)].ngTradePresent = nil
return changed({args.ucid}, {agentsCnt = player.items.agent or 0})
