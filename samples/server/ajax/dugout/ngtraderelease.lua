-- {"ucid": "5336"}
local card = player.cards[tonumber(args.ucid)]
if not card.ngTradePresent then refuse("この選手はトレードできます") end
pay("agent")
card.ngTradePresent = nil
return changed({args.ucid}, {agentsCnt = player.items.agent or 0})
