-- {"volume": 3, "pId": 301, "text": "最高！"}
if player.book.lastComment > 0 and now() - player.book.lastComment < 86400 then refuse("コメントは1日1回可能です", "errorMsg") end
if utf8.len(args.text) > 20 then refuse("コメントは20文字以内です", "errorMsg") end
table.insert(bookComments(args.pId), 1, bookOwnComment(args.text))
return {message = "コメントを投稿しました！", board = bookBoard(args.pId, 0)}
