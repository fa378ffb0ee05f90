-- {}
local ranking = player.league.ranking or refuse("開催中のランキングがありません", "errorMsg")
pay("money", ranking.ec)
ranking.joined = true
return {message = "ランキングに参加しました！"}
