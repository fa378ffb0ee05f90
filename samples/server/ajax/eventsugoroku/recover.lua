-- {"by": "qBall", "cost": 1, "itemId": 0, "count": 0}
refill(sugorokuEnergy(), args)
return sugorokuTop()
