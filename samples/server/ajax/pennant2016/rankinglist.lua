-- {}
return object {playerStatus = rankingStatus(), pageList = {rankingPage(1, 30, 2400), rankingPage(1, 30, 1700), rankingPage(1, 30, 1500)}}
