-- {"volume": 3, "prefId": 0, "ageId": 0, "teamId": 9, "collection": "1,2,3", "position": "1,2,3,4,5,6,7,8,11,12,13", "hands": "11,12,13,21,22", "sortId": 10, "page": 0}
return bookPage(args)
