-- {}
return likeInCup("dugout/autosetservant", args)
