-- {"baseId": "5303", "materials": "20,5,0,0,0,0,0,0,0"}
return likeInCup("dugout/checkgradeup", args)
