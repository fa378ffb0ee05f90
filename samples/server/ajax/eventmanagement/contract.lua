-- {"userEMCId": "7337", "offeringRate": 80}
return offerContract(args)
