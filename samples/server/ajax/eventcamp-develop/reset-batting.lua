-- {}
player.camp.play = nil
