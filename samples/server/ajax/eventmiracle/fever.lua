-- {}
player.mascot.homerun.isRush, player.mascot.homerun.gauge = true, 0
