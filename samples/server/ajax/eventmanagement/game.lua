return playOwnerGame()
