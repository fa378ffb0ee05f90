-- {"type": 102}
pay("money", 300)
local before = player.pennant.opponent
repeat player.pennant.opponent = opponent() until player.pennant.opponent ~= before
return matching()
