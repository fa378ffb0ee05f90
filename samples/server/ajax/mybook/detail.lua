-- {"volume": 3, "cId": 301}
return bookCard(args.cId)
