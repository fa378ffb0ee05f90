return leagueTop()
