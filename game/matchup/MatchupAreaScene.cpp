/*
 * Shows what lies over the area map and leads back to the worlds. A click in MatchupAreaUI runs
 * the callback bound in OnBegin, which sends the scene root to the world selection and hides this
 * scene; SetRoot must come before that.
 */
#include "game/matchup/MatchupAreaScene.h"

#include "game/matchup/MatchupSceneRoot.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(MatchupAreaUI)
COMPONENT(MatchupAreaScene)

void MatchupAreaUI::Show(bool isEventWorld) {
    Owner().SetActive(true);
    m_WorldButton->SetSprite(isEventWorld ? "event_world_button" : "world");
    m_WorldButton->SizeToSprite();
}

void MatchupAreaUI::OnClickBack(const Ref<Node>&) {
    if (m_BackCallback) m_BackCallback();
}

void MatchupAreaScene::OnBegin() {
    m_AreaUI->SetBackButtonCallback(Bind(this, &MatchupAreaScene::OnClickBack));
}

void MatchupAreaScene::Show(const MatchupData::Top& top, int /*worldId*/) {
    Owner().SetActive(true);
    m_AreaUI->Show(top.eventWorld.has_value());
}

void MatchupAreaScene::OnClickBack() {
    GuiSoundHelper::PlayNoSound();
    m_SceneRoot->GotoWorldSelect();
    Hide();
}

}  // namespace game
