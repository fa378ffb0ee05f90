-- {"areaId": 108}
player.quest.step = 0
