-- {}
player.slugger.battle = nil
