-- {"type": 102}
pay("money", 300)
player.pennant.opponent = opponent()
return matching()
