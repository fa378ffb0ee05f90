/*
 * Dresses the pitcher's figure from his data, and gives him a number and name except in lessons.
 */
#include "game/events/panelpitching/pitch/StruckoutPitcherModel.h"

#include "game/events/panelpitching/StruckoutManager.h"
#include "game/play/players/BackName.h"
#include "game/play/players/PlayersNumberCreator.h"

namespace game::Struckout {

COMPONENT(StruckoutPitcherModel)

void StruckoutPitcherModel::Init(const PitcherParam& param) {
    m_NumberCreator->Init();
    // Comes after the number creator's Init, as it may hand it data.
    RefleshData(param);
    Animator()->Play("StepIn");
}

void StruckoutPitcherModel::RefleshData(const PitcherParam& param) {
    if (StruckoutManager::I()->IsTutorialMode()) {
        // Changed on a copy, so the caller's data keeps its team.
        PitcherParam nobody = param;
        nobody.SetTeam(0);
        return InitParam(nobody, true);
    }
    InitParam(param, true);
    m_NumberCreator->SetData(param.Team(), param.UniformNumber(), BackName(param.NameEng()));
}

}  // namespace game::Struckout
