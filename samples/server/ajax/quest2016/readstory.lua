-- {"stageId": 109}
-- A story or a trivia was read. The first time brings a present.
local read = stage(args.stageId)
present = read.state < 4 and {gain("spirits", 50), gain("money", 500)} or nil
read.state = 4
area = questArea(-1)
