return object {ra = centerCard(), training = centerTraining(), helpSkill = helpSkills(), maxLevelList = {object {rarityRank = 17, maxLevel = 70}}}
