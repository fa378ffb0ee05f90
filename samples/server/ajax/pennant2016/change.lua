-- {"type": 102}
pay("money", 300)
drawOpponent()
return matching()
