-- {"eventType": 7}
return object {incentives = boxPrizes(player.mascot.box.id)}
