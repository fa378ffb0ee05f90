-- {}
local cup = player.cup
local reinforce = copy(cup.reinforce)
reinforce.usedCount, reinforce.maxCount = cupReinforced(), cup.mostReinforced
return likeInCup("dugout/top", args, {subDugoutRules = copy(cup.rules), reinforce = reinforce})
