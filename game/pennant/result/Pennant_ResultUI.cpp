#include "game/pennant/result/Pennant_ResultUI.h"

namespace game {

COMPONENT(Pennant_ResultUI)

void Pennant_ResultUI::SetParam(PennantResultView&, const PennantResult&, Action, bool) {}
void Pennant_ResultUI::Hide() {}

}  // namespace game
