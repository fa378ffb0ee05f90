-- {"eventType": 7}
return object {userGachaData = names.userGachaData()}
