-- {}
player.camp.energy = player.camp.most
