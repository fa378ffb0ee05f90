-- {}
player.camp.mile, player.camp.total, player.camp.play = 620, 1350, nil
