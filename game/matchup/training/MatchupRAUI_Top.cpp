#include "game/matchup/training/MatchupRAUI_Top.h"

#include "game/app/Debug.h"
#include "game/app/MatchupPlayData.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/matchup/training/MatchupRAScene.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MatchupRAUI_Top)

void MatchupRAUI_Top::Show(MatchupData::RAData& raData) {
    m_CharaStatusUI->Owner().SetActive(false);
    Owner().SetActive(true);
    MatchupRAScene::ShowBackground(m_BG, "ra_bg1");
    for (const auto& arrow : {m_LeftButton, m_RightButton}) {
        if (arrow) arrow->SetActive(false);
    }
    m_MatchupRAScene->DBReaquestGetList(Bind(this,
                                             [this, &raData] {
                                                 Setup(raData);
                                                 BlockTouch(false);
                                                 m_CharaStatusUI->Owner().SetActive(true);
                                             }),
                                        [] {
                                            BlockTouch(false);
                                            SceneManager::I()->ForceChangeSceneToNews();
                                        });
}

void MatchupRAUI_Top::Setup(MatchupData::RAData& raData) {
    MatchupData::RAPlayer& card = m_MatchupRAScene->Card();
    const int rank = card.playerInfo->MyInfo()->Params.RarityRank;
    for (size_t i = 0; i < m_RareMarkArray.size(); ++i) {
        const bool isReached = rank >= static_cast<int>(i) + MemberParam::RARITY_RANK_SS;
        m_RareMarkArray[i]->SetColour(isReached ? Colour::White : Colour::Grey);
    }
    m_RareMarkArray.back()->Owner().SetActive(raData.raSeason >= MatchupPlayData::TRIRaSeason);
    m_RareMarkGrid->Layout();
    m_IconScrollView->Stop();
    m_IconScrollView->ResetPosition();
    m_CharaStatusUI->Setup(raData, card, raData.user.spirits, true);
    m_RoadToSprite->SetSprite(raData.roadToSpriteName());
}

void MatchupRAUI_Top::OnFrame() {
    const float place = m_IconScrollView->Position().x;
    const bool canMove = m_IconScrollView->Exceeds(ScrollDirection::Horizontal);
    if (m_LeftButton) m_LeftButton->SetActive(canMove && place > 0.01f);
    if (m_RightButton) m_RightButton->SetActive(canMove && place < 0.99f);
}

void MatchupRAUI_Top::OnClickMisc(const Ref<Node>& obj) {
    using enum MatchupRAScene::SCENE;
    const std::string& name = obj->Name();
    if (name == "SoulIn") {
        m_MatchupRAScene->ChangeScene(SOULIN);
    } else if (name == "AddReinforcement" || name == "CharaChange") {
        SoundCalls::PlayOKSound();
        m_MatchupRAScene->ChangeScene(name == "CharaChange" ? CHARA_CHANGE : ADD_REAINFORCE);
    } else if (name == "LeftButton" || name == "RightButton") {
        SoundCalls::PlayNoSound();
        m_IconScrollView->Push(name == "LeftButton" ? -m_fScrollDelta : m_fScrollDelta);
    } else {
        Debug::LogError("obj name is error !!");
    }
}

void MatchupRAUI_Top::OnClickBack(const Ref<Node>&) {
    SoundCalls::PlayNoSound();
    m_MatchupRAScene->BackToMatchupScene();
}

}  // namespace game
