-- {"by": "qBall", "cost?": 1, "itemId?": 3, "count?": 1}
restRaid()
refill(player.raid, args)
