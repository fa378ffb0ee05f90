-- {"cost": 2, "itemId": 1, "count": 1}
refill(player.struckout, args)
