-- {"eventType": 7, "count": 1}
-- Stamps that haven't been shown come first.
if #player.mascot.box.stamps > 0 then return object {isAnimationRequired = true} end
local count = tonumber(args.count)
local before = names.userGachaData()  -- the view takes the price off itself
pay("medals", 100 * count, player.mascot.slot)
local rows = drawPrizes(count)
player.mascot.slot.medals = player.mascot.slot.medals + 100 * (count - #rows)
return object {userGachaData = before, incentives = rows, doneCount = #rows}
