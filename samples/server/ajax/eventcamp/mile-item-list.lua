-- {}
return mileItems()
