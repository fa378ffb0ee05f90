return centerTop()
