-- {"gi": 78}
player.leagues.applied = nil
return {message = "申請を取り消しました"}
