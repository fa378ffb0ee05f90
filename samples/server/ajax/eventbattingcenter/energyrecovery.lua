-- {"itemId": 2, "itemCount": 1}
refill(centerEnergy(), args)
return object {result = true, myData = centerPlayer(), potionCount = player.items[1], potionLightCount = player.items[3]}
