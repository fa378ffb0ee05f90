-- {}
player.titles.worn = 0
return object {success = true}
