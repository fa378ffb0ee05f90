-- {}
return {canBatting = player.pressure.turn}
