-- {"eventType": 7}
player.mascot.box.id, player.mascot.box.drawn, player.mascot.box.stamps = 1, object(), {}
