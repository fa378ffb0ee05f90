-- {"itemNo": 1}
-- 1 experience, 2 a ticket
local number = math.tointeger(tonumber(args.itemNo))
local levelUp, tickets = false, 0
if number == 1 then
    levelUp = gainExp(120) ~= nil
else
    tickets = 1
    gain(125, tickets)
end
local reached, next = addFans(5)
player.sugoroku.event = nil
return object {itemNo = number, addPoint = 5, addTicket = tickets, levelUp = levelUp,
               items = {object {name = number == 1 and "経験値120" or "おみくじ券1枚"}, object {name = "ファン5人"}}, pointIncentives = reached, nextIncentive = next}
