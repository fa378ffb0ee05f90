startOwnerCareer()
