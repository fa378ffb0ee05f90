-- {}
player.struckout.open = 5
