-- {}
resetQuest()
