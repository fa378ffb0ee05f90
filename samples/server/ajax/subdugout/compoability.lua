-- {"baseId": "5301", "materials": "23:2,24:1"}
return likeInCup("dugout/compoability", args)
