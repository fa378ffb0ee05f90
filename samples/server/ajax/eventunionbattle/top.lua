return unionTop()
