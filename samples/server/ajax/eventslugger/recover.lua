-- {"by": "qBall", "cost?": 1, "itemId?": 3, "count?": 1}
sluggerEnergy()
refill(player.slugger, args)
