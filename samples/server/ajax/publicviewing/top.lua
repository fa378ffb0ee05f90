-- {"time": 0}
return liveDay()
