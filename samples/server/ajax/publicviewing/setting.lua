return player.live.setting
