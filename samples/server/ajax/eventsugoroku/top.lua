return sugorokuTop()
