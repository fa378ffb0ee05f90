-- {}
onlyLeader()
player.league = nil
return {message = "リーグを解体しました"}
