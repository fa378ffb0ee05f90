-- {}
return {canBatting = pressureEvent().isActiveBatting}
