/*
 * Holds the matching that the server has drawn and passes it on to the view. A first drawing and a
 * change of opponent both go through GetJsonData, so they refresh the view and queue the tutorials
 * alike.
 */
#include "game/pennant/matching/PennantMatching_Root.h"

#include "game/app/Debug.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(PennantMatching_Root)

void PennantMatching_Root::GetJsonData(const JSONElement& jsonElement) {
    cData = PennantMatching::Deserialize(jsonElement);
    // The view reads cData through this object, so the data must be replaced before.
    m_cUI->Initialize(*this);
    ShowMatchingTutorial();
}

void PennantMatching_Root::ShowMatchingTutorial() {
    std::deque ids{TutorialIds::PENNANT_OPPONENT1};
    if (cData.m_Oppoennt.IsBrixaClass()) {
        ids.push_back(TutorialIds::PENNANT_2019_BRIXACLASS_MATCHING);
    }
    UtilTutorial::ShowTutorialQueue(std::move(ids));
}

Routine PennantMatching_Root::ReloadParam() {
    // The hold is a local of the routine, so it spans the waiting for the cover and for the
    // server's answer.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await CoverScreen();
    const game::DBRequest::Args wanted{{"type", m_cPennantRoot->m_Data.GetBattleType_ToWeb()}};
    GetJsonData(co_await PennantRoot::DBRequest(PennantRoot::DBRequestType::CHANGE, wanted));
    UncoverScreen();
}

ServerAnswer PennantMatching_Root::GetDetailParam() const {
    return PennantRoot::DBRequest(PennantRoot::DBRequestType::CHART_DETAIL,
                                  {{"type", m_cPennantRoot->m_Data.GetBattleType_ToWeb()},
                                   {"targetUserId", cData.m_Oppoennt.userId}});
}

}  // namespace game
