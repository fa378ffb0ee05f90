return worldLeague()
