#include "game/pennant/top/Pennant_TopScene.h"

#include "game/app/UtilSystem.h"
#include "game/net/DBRequestUseItem.h"
#include "game/net/NetworkManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(Pennant_TopScene)

void Pennant_TopScene::Initialize(PennantRoot& cRoot, Action onShowCallback) {
    const auto onReply = Bind(this, [this, &cRoot, onShowCallback](const std::string& json) {
        if (cRoot.ViewType() == PennantViewType::TOP) Initialize(json, cRoot, onShowCallback);
    });
    PennantRoot::DBRequest(PennantRoot::DBRequestType::TOP, {}, onReply);
}

void Pennant_TopScene::Initialize(const std::string& json, PennantRoot& cRoot,
                                  Action onShowCallback) {
    m_cPennantRoot = &cRoot;
    m_TopUI->Hide();
    m_Data().Deserialize(JSONElement(json));
    m_TopUI->Show(m_Data());
    if (onShowCallback) onShowCallback();
    FooterUI& footer = *GUIOverlayManager::I()->GetFooterUI();
    footer.Setup(m_Data().menuData);
    footer.CheckDailyChallenge();
}

void Pennant_TopScene::ShowOpening(int stageId, Action onRead) {
    Owner().SetActive(false);
    const auto goOn = Bind(this, [this, onRead = std::move(onRead)] {
        Owner().SetActive(true);
        const auto& overlay = GUIOverlayManager::I();
        if (overlay->IsFrontFadeIn()) overlay->FrontScreenFadeOut(nullptr);
        onRead();
    });
    GUIOverlayManager::I()->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::BLACK, [stageId, goOn] {
        GUIOverlayManager::I()->FrontScreenFadeOut(nullptr);
        UtilSystem::ShowEventStory(stageId, goOn);
    });
}

void Pennant_TopScene::RecoveryPitcher(int itemId, int useCount,
                                       std::function<void(const std::string&)> onResponse) {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    const auto onReply = Bind(this, [this, touches, onResponse](const std::string& json) {
        touches.LetGo();
        const std::string message = m_Data().ReceiveRecoveryJson(JSONElement(json));
        if (onResponse) onResponse(message);
    });
    const auto onError = [touches](int, const std::string&) { touches.LetGo(); };
    NetworkManager::order().setIndicatorEnable(true);
    NetworkManager::order().request<DBRequestUseItem>().run(itemId, useCount, "pennant", onReply,
                                                            onError);
}

}  // namespace game
