-- {}
player.pressure.combo, player.pressure.turn, player.pressure.rescues = 0, true, 2
