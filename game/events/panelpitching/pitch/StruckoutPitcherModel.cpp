#include "game/events/panelpitching/pitch/StruckoutPitcherModel.h"

#include "game/play/players/BackName.h"
#include "game/play/players/PlayersNumberCreator.h"

namespace game::Struckout {

COMPONENT(StruckoutPitcherModel)

void StruckoutPitcherModel::Init(const PitcherParam& param) {
    m_NumberCreator->Init();
    RefleshData(param);
    Animator()->Play("StepIn");
}

void StruckoutPitcherModel::RefleshData(const PitcherParam& param) {
    InitParam(param, true);
    m_NumberCreator->SetData(param.Team(), param.UniformNumber(), BackName(param.NameEng()));
}

}  // namespace game::Struckout
