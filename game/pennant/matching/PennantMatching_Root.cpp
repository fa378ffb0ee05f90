#include "game/pennant/matching/PennantMatching_Root.h"

#include "game/app/Debug.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(PennantMatching_Root)

void PennantMatching_Root::GetJsonData(const JSONElement& jsonElement) {
    cData = PennantMatching::Deserialize(jsonElement);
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

void PennantMatching_Root::ReloadParam() {
    const auto& overlay = GUIOverlayManager::I();
    const Hold touches = overlay->HoldTouches();
    const auto onReply = Bind(this, [this, touches](const std::string& reply) {
        const Hold cover([] { GUIOverlayManager::I()->FrontScreenFadeOut(nullptr); });
        touches.LetGo();
        GetJsonData(JSONElement(reply));
    });
    const int type = m_cPennantRoot->m_Data.GetBattleType_ToWeb();
    overlay->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::BLACK, [type, onReply] {
        PennantRoot::DBRequest(PennantRoot::DBRequestType::CHANGE, {{"type", type}}, onReply);
    });
}

void PennantMatching_Root::GetDetailParam(std::function<void(const JSONElement&)> onCallback) {
    const auto onReply = [onCallback](const std::string& reply) {
        Debug::Log("ChartDetail = {}", reply);
        onCallback(JSONElement(reply));
    };
    PennantRoot::DBRequest(PennantRoot::DBRequestType::CHART_DETAIL,
                           {{"type", m_cPennantRoot->m_Data.GetBattleType_ToWeb()},
                            {"targetUserId", cData.m_Oppoennt.userId}},
                           onReply,
                           [onCallback](int, const std::string&) { onCallback(JSONElement()); });
}

}  // namespace game
