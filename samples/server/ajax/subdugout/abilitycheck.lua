-- {}
return likeInCup("dugout/abilitycheck", args)
