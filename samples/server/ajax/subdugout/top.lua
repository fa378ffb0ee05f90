-- {}
local cup, used = player.cup, 0
for _, offer in ipairs(cup.offers) do used = used + (offer.isUsed and 1 or 0) end
local reinforce = copy(cup.reinforce)
reinforce.usedCount, reinforce.maxCount = used, cup.mostReinforced
return likeInCup("dugout/top", args, {subDugoutRules = copy(cup.rules), reinforce = reinforce})
