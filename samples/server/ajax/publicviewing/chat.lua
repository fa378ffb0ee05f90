-- {"teamId": 5, "gameId": 901, "type": 1, "chat?": "がんばれ！", "stamp?": 3}
local chat = player.live.chat
chat[#chat + 1] = object {chatId = 1000 + #chat, time = now(), teamId = tonumber(args.teamId), gameId = tonumber(args.gameId), type = tonumber(args.type), chat = args.chat or "", stamp = tonumber(args.stamp) or 0}
return object {chatId = chat[#chat].chatId}
