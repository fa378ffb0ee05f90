-- {"ucId": "5303"}
return likeInCup("dugout/bulkgradeuprecommend", args)
