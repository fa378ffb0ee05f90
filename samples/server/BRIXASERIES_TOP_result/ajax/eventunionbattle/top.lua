-- Between two battles: who has won, and what the player did for it.
player.unionbattle.league = 2
return unionTop {
    isOpen = false, isFirst = true,
    termResultData = {
        object {sequenceId = 1, redHitCount = 3, goldHitCount = 1, point = 120, bonusPoint = 30, totalPoint = 150},
        object {sequenceId = 2, redHitCount = 12, goldHitCount = 4, point = 1120, bonusPoint = 230, totalPoint = 1350}}}
