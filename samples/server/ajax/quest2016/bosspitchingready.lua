-- {"stageId": 108}
-- The first try costs stamina, a retry a can or two light ones.
local can = tonumber(args.itemId)
played = stage(args.stageId)
if can == 1 then
    pay(1)
elseif can == 3 then
    pay(3, 2)
else
    pay("act", played.stamina)
end
played.continueCount = can and (played.continueCount or 0) + 1 or 0
play = copy(played.pitching or {stageType = 8})
play.missions, play.continueCount = copy(played.missions), played.continueCount
play.continueItemCount = object {potionCount = 1, potionLightCount = 2}
