/*
 * Opens the first training screen and routes its clicks. Show puts up the background and starts
 * Setup, which draws the rank marks and the road sprite from data already held, waits for the card
 * list, and only then fills the status panel. Clicks go to the strip's arrows first, then by node
 * name to a change of scene.
 */
#include "game/matchup/training/MatchupRAUI_Top.h"

#include "game/app/Debug.h"
#include "game/app/MatchupPlayData.h"
#include "game/matchup/training/MatchupRAScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MatchupRAUI_Top)

void MatchupRAUI_Top::Show() {
    // Hidden until Setup has its answer, so the panel doesn't show values from before the request.
    m_CharaStatusUI->Owner().SetActive(false);
    Owner().SetActive(true);
    MatchupRAScene::ShowBackground(m_BG, "ra_bg1");
    StartRoutine(Setup());
}

Routine MatchupRAUI_Top::Setup() {
    MatchupData::RAData& raData = m_MatchupRAScene->Data();
    m_RareMarks->Show(m_MatchupRAScene->Card().playerInfo->MyInfo()->Params.RarityRank,
                      raData.raSeason >= MatchupPlayData::TRIRaSeason);
    m_RoadToSprite->SetSprite(raData.roadToSpriteName());
    co_await m_MatchupRAScene->DBReaquestGetList();
    m_CharaStatusUI->Setup(raData, m_MatchupRAScene->Card(), raData.user.spirits, true);
    m_CharaStatusUI->Owner().SetActive(true);
}

void MatchupRAUI_Top::OnClickMisc(const Ref<Node>& obj) {
    using enum MatchupRAScene::SCENE;
    // The arrows come through here too; without this return their names would end in the error
    // log.
    if (m_RareMarks->OnClick(*obj)) return;
    const std::string& name = obj->Name();
    if (name == "SoulIn") {
        m_MatchupRAScene->ChangeScene(SOULIN);
    } else if (name == "AddReinforcement" || name == "CharaChange") {
        GuiSoundHelper::PlayOKSound();
        m_MatchupRAScene->ChangeScene(name == "CharaChange" ? CHARA_CHANGE : ADD_REAINFORCE);
    } else {
        Debug::LogError("obj name is error !!");
    }
}

void MatchupRAUI_Top::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_MatchupRAScene->BackToMatchupScene();
}

}  // namespace game
