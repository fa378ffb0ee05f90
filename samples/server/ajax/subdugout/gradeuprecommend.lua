-- {"ucId": "5303"}
return likeInCup("dugout/gradeuprecommend", args)
