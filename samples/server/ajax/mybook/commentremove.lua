-- {"volume": 3, "commentId": 301001}
bookComments(tonumber(args.commentId) // 1000)
local _, place, board = bookComment(args.commentId)
table.remove(board, place)
return {message = "コメントを削除しました"}
