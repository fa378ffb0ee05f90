-- {"voteUserId": "2002"}
local own = player.tournament
local votes = own.candidates[args.voteUserId] or own.candidates[math.tointeger(tonumber(args.voteUserId))]
if own.vote ~= "" or not votes then refuse("投票できません") end
for id in pairs(own.candidates) do
    if tostring(id) == args.voteUserId then own.candidates[id] = votes + 1 end
end
own.vote = args.voteUserId
own.rewards[#own.rewards + 1] = gain("ticket", 3)
