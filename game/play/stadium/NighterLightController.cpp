/*
 * Switches a stadium's floodlights once by the picture on the sky, and again whenever others ask.
 * OnBegin finds the nodes, OnFrame waits until the play's screen is active, and then SetUp lets
 * NeedLight decide.
 */
#include "game/play/stadium/NighterLightController.h"

#include "game/app/Debug.h"
#include "game/play/GuiTop.h"
#include "game/play/PlayBall.h"
#include "game/play/stadium/SkyTexture.h"
#include "game/play/stadium/StadiumDataModel.h"

namespace game {

COMPONENT(NighterLightController)

void NighterLightController::OnBegin() {
    for (const auto& child : Owner().Children()) {
        if (!child->Name().ends_with("_light")) continue;
        m_nighterLightObj = child;
        break;
    }
    m_forceLightOn = Owner().Name() == ToText(StadiumType::STADIUM_TYPE_E);
    m_skyObj = World::Find("sky");
    if (!m_skyObj) Debug::LogError("Game object not found : sky");
}

void NighterLightController::OnFrame() {
    if (m_nighterLightSetupFinished) return;
    // By the time that the play begins, the scene has its sky.
    const auto& gui = GuiTop::I();
    if (!gui || !gui->PlayBall || !gui->PlayBall->Owner().ActiveInTree()) return;
    // Set before SetUp, which gets a single try: without a sky picture the lights stay as the
    // scene has them, even where m_forceLightOn is set.
    m_nighterLightSetupFinished = true;
    SetUp();
}

void NighterLightController::SetUp() {
    if (SkyTexture::Name(m_skyObj).empty()) return;
    Switch(NeedLight());
}

bool NighterLightController::NeedLight() const {
    if (m_forceLightOn) return true;
    const std::string sky = SkyTexture::Name(m_skyObj);
    return !sky.empty() && SkyTexture::IsNight(sky).value_or(false);
}

void NighterLightController::TurnOnLightIfNeeded() {
    // Only ever turns them on; a day sky leaves them as they are.
    if (NeedLight()) TurnOnLight();
}

void NighterLightController::Switch(bool on) {
    if (!m_nighterLightObj) return Debug::LogError("m_nighterLightObj is null...");
    m_nighterLightObj->SetActive(on);
}

}  // namespace game
