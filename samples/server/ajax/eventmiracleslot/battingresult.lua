-- {"hr": "1"}
-- A home run brings a symbol, muscats first; three equal ones begin the miracle zone, a full gauge the rush.
endAtBat()
local event, isHomerun = player.mascot.slot, yes(args.hr)
local medals, before = isHomerun and 300 or 30, event.total
event.medals, event.total = event.medals + medals, event.total + medals
if event.rush < 0 then event.gauge = math.min(100, event.gauge + 20) end
event.gained = medals
local shown, symbol = copy(event.reels), 0
if isHomerun then
    symbol = turn("symbol", 4)
    local place = 1
    while place <= 3 and event.reels[place] ~= 0 do place = place + 1 end
    if place > 3 then event.reels = {event.reels[2], event.reels[3], symbol} else event.reels[place] = symbol end
    if event.reels[1] == event.reels[2] and event.reels[2] == event.reels[3] then
        event.reels, event.zone, event.zoneLeft, event.modeAnimation = {0, 0, 0}, symbol, 100, 2
        event.beforeMode = 1  -- the usual one
    end
end
if event.zone < 0 and event.gauge == 100 then startRush() end
local reached = {}
if event.total // 1000 > before // 1000 then
    reached[1] = object {medal = event.total // 1000 * 1000, incentives = {gain("money", 3000)}}
end
return object {
    battleIncentives = "経験値10", homurunIncentives = isHomerun and {gain("money", 500)} or {}, currentMedal = event.medals,
    reels = shown, gainedReel = symbol, gainedSymbolBonusPoint = isHomerun and 10 or 0,
    medalIncentives = object {totalMedal = event.total, nextIncentive = medalStep(event.total), presentIncentives = reached}}
