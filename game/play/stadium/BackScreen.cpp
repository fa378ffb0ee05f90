/*
 * Switches the screen to its plain material and places it from a stadium's data.
 */
#include "game/play/stadium/BackScreen.h"

#include "engine/graphics/Renderer.h"

namespace game {

COMPONENT(BackScreen)

void BackScreen::OnBegin() {
    if (m_IsAllBackScreenForce) ChangeScreen(ScreenType::NONE);
}

void BackScreen::ChangeScreen(ScreenType type) {
    m_Type = type;
    // Only MOVIE without the force flag keeps its type. RENDER, say, gets the plain material and
    // ends up as NONE, because the call overwrites m_Type.
    if (m_IsAllBackScreenForce || type != ScreenType::MOVIE) changeMaterialToALLBackScreen();
}

void BackScreen::changeMaterialToALLBackScreen() {
    if (m_materialAllBackScreen) Get<Renderer>()->SetMaterial(m_materialAllBackScreen);
    m_Type = ScreenType::NONE;
}

void BackScreen::SetTransform(const BackScreenInfo* info) {
    if (!info) return;
    Owner().SetLocalPosition(info->m_Position);
    Owner().SetLocalEuler(info->m_Rotation);
    Owner().SetLocalScale(info->m_Scale);
}

}  // namespace game
