-- The last battle is over: a story, and then the winner.
player.unionbattle.league, player.unionbattle.wins["2"] = 2, 2
return unionTop {isOpen = false, isEventEnd = true, stageId = 502}
