-- {"ucId": "5303"}
return object {recommends = bookAdvice(owned(args.ucId), 1) or object()}
