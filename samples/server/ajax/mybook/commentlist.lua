-- {"volume": 3, "pId": 301, "page": 0}
return {board = bookBoard(args.pId, tonumber(args.page))}
