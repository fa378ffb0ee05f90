-- {"by": "qBall", "cost?": 1, "itemId?": 3, "count?": 1}
refill(player.camp, args)
return object {user = names.user(), items = names.items(), energy = campEnergy(), menuData = player.menu}
