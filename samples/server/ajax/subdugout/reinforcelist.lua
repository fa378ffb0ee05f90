-- {}
return inCup(function()
    return object {money = player.user.money, totalCapa = strength(), reinforceMax = player.cup.mostReinforced, reinforceMsg = "", data = copy(player.cup.offers)}
end)
