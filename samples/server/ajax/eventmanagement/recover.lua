-- {"means": 2, "useCount": 1}
refill(player.owner, args)
