-- {"by": "qBall", "cost": 1}
refill(player.raid, args)
