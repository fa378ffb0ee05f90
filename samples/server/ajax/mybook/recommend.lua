-- {"volume": 3, "pId": 305}
local before = player.book.favorite
player.book.favorite = tonumber(args.pId)
return bookChange(bookPlayer(args.pId).name .. "選手を<br>推し選手にしました！", {before, args.pId})
