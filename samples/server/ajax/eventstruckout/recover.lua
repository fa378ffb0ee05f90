-- {"cost": 2, "itemId": 1, "count": 1}
struckoutEnergy()
refill(player.struckout, args)
