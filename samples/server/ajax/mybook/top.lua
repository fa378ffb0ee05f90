local shown = {}
for place, id in ipairs(player.book.fresh) do shown[place] = object {type = place < 3 and 1 or 2, card = card(id)} end
player.book.fresh = {}  -- once
return {ver = "2502", volume = 3, player = bookPlayer(player.book.favorite), playerInfo = bookInfo(player.book.favorite),
        navigation = bookNavigation(), topCardList = shown, menuData = player.menu}
