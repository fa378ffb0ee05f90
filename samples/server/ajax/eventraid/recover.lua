-- {"by": "qBall", "cost": 1}
restRaid()
refill(player.raid, args)
