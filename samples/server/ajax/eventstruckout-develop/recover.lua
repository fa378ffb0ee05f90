-- {}
player.struckout.energy = player.struckout.most
