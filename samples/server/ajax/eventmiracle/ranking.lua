-- {}
return mascotRanking(player.mascot.homerun.medals)
