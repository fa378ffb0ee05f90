-- {"eventType": 7}
nextBox()
