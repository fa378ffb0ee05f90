-- {"volume": 3, "pId": 301}
return {player = bookPlayer(args.pId), playerInfo = bookInfo(args.pId), cardList = bookCards(args.pId)}
