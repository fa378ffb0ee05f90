-- {}
nextIncentives, nextIncentivePoint = struckoutNext()
