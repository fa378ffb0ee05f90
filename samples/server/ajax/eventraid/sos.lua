-- {"bossId": 8}
return object {resultText = callRaidHelp()}
