-- {"ucid": "5336"}
return likeInCup("dugout/ngtraderelease", args)
