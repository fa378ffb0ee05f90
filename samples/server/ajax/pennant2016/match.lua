-- {"type": 102, "viewStateMiracle": 0, "viewStateMiracleSlot": 0}
return atBatIsDue() or matching()
