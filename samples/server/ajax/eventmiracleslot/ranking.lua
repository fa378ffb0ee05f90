-- {}
return mascotRanking(player.mascot.slot.total)
