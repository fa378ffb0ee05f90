-- {"volume": 3, "commentId": 301001, "state": 1}
bookComments(tonumber(args.commentId) // 1000)
local comment = bookComment(args.commentId)
local names = {"good", "bad"}
if names[comment.state] then comment[names[comment.state]] = comment[names[comment.state]] - 1 end
comment.state = tonumber(args.state)
comment[names[comment.state]] = comment[names[comment.state]] + 1
return {message = "リアクションを送りました", comment = comment}
