return worldTop()
