-- {}
return likeInCup("dugout/gradeuptop", args)
