-- {"eventType?": 7}
return boxes()
