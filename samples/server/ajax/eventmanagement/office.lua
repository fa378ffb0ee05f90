reached = reachedRewards()
