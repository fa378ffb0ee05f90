-- {}
return likeInCup("dugout/removeallservant", args)
