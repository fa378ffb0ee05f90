-- {}
player.league = nil
return {message = "リーグを退会しました"}
