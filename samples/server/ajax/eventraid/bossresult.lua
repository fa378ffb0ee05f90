-- {"score": 12000, "results": "3,3,0"}
-- The boss loses life by the score, and is beaten in the end.
local raid, score = player.raid, tonumber(args.score)
raid.bossHp = math.max(0, raid.bossHp - (score >= 12000 and 30 or score >= 6000 and 15 or score >= 2000 and 5 or 0))
raid.point = raid.point + score
dialog = score >= 3000 and object {title = "レイドボス",
                                   messages = {"大ダメージを与えました！", "報酬はプレゼントに届きます。"}} or nil
