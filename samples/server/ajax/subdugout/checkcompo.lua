-- {"baseId": "5310", "mateIds": "5701,5702", "from": 1}
return likeInCup("dugout/checkcompo", args)
