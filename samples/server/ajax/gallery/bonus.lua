-- From now on a login bonus waits.
player.notices = object {infoTitle = "ログインボーナス",
                         bonusInfo = "3日連続のログインです。\nお知らせで受け取ってください。"}
