-- {"volume": 3, "pId": 301}
return {list = bookRecords(args.pId)}
