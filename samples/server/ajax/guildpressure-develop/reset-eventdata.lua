-- {}
player.pressure.turn = true
