-- Between two battles: who has won, and what the player did for it.
player.unionbattle.league = 2
return unionTop {
    isOpen = false, isFirst = true,
    termResultData = {
        object {sequenceId = 1, redHitCount = 3, goldHitCount = 1, point = 120, bonusPoint = 30, totalPoint = 150},
        object {sequenceId = 2, redHitCount = 12, goldHitCount = 4, point = 1120, bonusPoint = 230, totalPoint = 1350},
        object {sequenceId = 3, redHitCount = 8, goldHitCount = 0, point = 480, bonusPoint = 0, totalPoint = 480},
        object {sequenceId = 4, redHitCount = 20, goldHitCount = 9, point = 2540, bonusPoint = 610, totalPoint = 3150}}}
