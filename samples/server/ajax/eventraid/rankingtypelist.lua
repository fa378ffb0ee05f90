-- {"type": 0}
return raidRanking()
