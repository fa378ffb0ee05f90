-- {"score": 12000, "results": "3,3,0", "hSeed": "h", "hTime": "1"}
local done = endRaidAttack(tonumber(args.score))
dialog = done >= 3000 and object {title = "強敵", messages = {"大ダメージを与えました！", "報酬はプレゼントに届きます。"}} or nil
