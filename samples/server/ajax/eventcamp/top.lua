-- {}
return campTop()
