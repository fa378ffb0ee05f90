-- {}
return likeInCup("dugout/subabilitycheck", args)
