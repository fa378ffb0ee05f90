-- {}
return {eventData = pressureEvent(), battingHistoryPageNum = 0, battingHistories = pressureHistory(0), rewards = pressureRewards()}
