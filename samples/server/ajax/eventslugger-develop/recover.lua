-- {}
player.slugger.energy = player.slugger.most
