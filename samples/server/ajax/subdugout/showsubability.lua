-- {"subAbId": 7}
return likeInCup("dugout/showsubability", args)
