-- {"userEMCId": "7301", "offeringRate": 80}
return offerContract(args, true)
