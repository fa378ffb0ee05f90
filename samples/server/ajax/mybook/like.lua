-- {"volume": 3, "pId": 301}
local id, book = tostring(args.pId), player.book
if book.liked[id] then return bookChange("今日はもう応援しました<br>また明日！", {args.pId}) end
book.liked[id], book.likes[id] = true, (book.likes[id] or 0) + 1
return bookChange(bookPlayer(id).name .. "選手を<br>応援しました！", {args.pId})
