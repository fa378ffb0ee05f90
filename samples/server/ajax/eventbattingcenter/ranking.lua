local center, mine = player.center, centerPlayer()
return object {
    userId = player.user.id, myData = mine,
    ranking = object {
        point = object {totalRanking = ranking(center.total, 20000), dailyRanking = ranking(center.today, 3000)},
        clearRate = object {friendRanking = clearRanking(mine.clearRate, friends), leagueRanking = clearRanking(mine.clearRate, members)}}}
