#include "game/pennant/Pennant_BattleRoot.h"

namespace game {

COMPONENT(Pennant_BattleRoot)

void Pennant_BattleRoot::SetParam(int) {}
void Pennant_BattleRoot::SetParam(int, const std::string&) {}

}  // namespace game
