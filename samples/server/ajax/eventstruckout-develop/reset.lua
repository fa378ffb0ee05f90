-- {}
local event = player.struckout
event.best, event.total, event.stage, event.results = {0, 0, 0, 0, 0}, 0, 0, {}
