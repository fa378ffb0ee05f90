-- {"sosId": 1}
-- The match follows on a page. After it, the player rests for five minutes.
local board, kept = player.sugoroku, {}
for _, call in ipairs(board.calls) do
    if call.id ~= tonumber(args.sosId) then kept[#kept + 1] = call end
end
if #kept == #board.calls then refuse("このSOSは終了しました", "errorMsg") end
board.calls, board.call, board.cooled = kept, tonumber(args.sosId), now() + 300
return object {sosList = sugorokuCalls()}
