-- {"hr": "1"}
endAtBat()
local event, before = player.mascot.homerun, player.mascot.homerun.medals
local isHomerun = yes(args.hr)
event.medals = before + (isHomerun and 40 or 5)
event.gauge = math.min(100, event.gauge + 20)
local reached = {}
if event.medals // 50 > before // 50 then
    reached[1] = object {medal = event.medals // 50 * 50, incentives = {gain("money", 500)}}
end
return object {
    battleIncentives = "経験値10", homurunIncentives = isHomerun and {gain("money", 500)} or {}, medalIncentives = reached,
    nextIncentiveMedal = 50 - event.medals % 50, nextIncentives = {reward("money", 500)}, totalMedal = event.medals}
