-- The battle has just ended, and nobody knows yet who has won.
player.unionbattle.league = 2
return unionTop {isOpen = false, isAggregate = true, isAllAreaExcited = true}
