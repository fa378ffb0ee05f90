-- What the bonus games give: to who misses, and the prizes of the slot.
consolation = {"money", 100}
slotPrizes = {{1}, {"money", 1000}, {"spirits", 30}, {3}, {"ticket", 1}, {"money", 3000}, {"spirits", 100}, {"mate", 10}}
