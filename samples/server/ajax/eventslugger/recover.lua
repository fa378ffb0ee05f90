-- {"by": "qBall", "cost": 1}
sluggerEnergy()
refill(player.slugger, args)
