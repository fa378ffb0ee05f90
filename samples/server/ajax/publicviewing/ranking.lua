return liveStandings()
