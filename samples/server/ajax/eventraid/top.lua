return raidTop()
