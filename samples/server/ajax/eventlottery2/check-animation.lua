-- {"eventType": 7}
local shown = takeAnimation()
return object {userGachaData = names.userGachaData(), userAnimation = shown, incentives = boxPrizes(player.mascot.box.id, true)}
