-- {"means?": 2, "itemId?": 1, "useCount?": 1}
refill(player.owner, args)
