-- {}
return medalItems()
