-- {"by": "qBall", "cost": 1}
refill(player.slugger, args)
