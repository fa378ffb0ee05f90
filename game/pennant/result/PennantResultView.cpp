/*
 * Loads a match's result, shows it and ends when the player closes it. Initialize hides both
 * panels, waits for the reply, lets a fresh match show what was learned, then fills the result UI
 * and waits until Hide calls m_HideCallback. PlayBGM is called back by that UI with the totals
 * while it is being filled.
 */
#include "game/pennant/result/PennantResultView.h"

#include "game/app/App.h"
#include "game/pennant/PennantRoot.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/SoundManager.h"

namespace game {

COMPONENT(PennantResultView)

Routine PennantResultView::Initialize(int nBattleId, bool bAction) {
    m_ResultUI->Owner().SetActive(false);
    m_AddSababi->Owner().SetActive(false);
    AssetBundleManager::order()->LoadTexture(m_BackImage, AssetBundleId::PENNANT2016,
                                             "pennant_other", {});
    const game::DBRequest::Args match{{"battleId", nBattleId}};
    m_ResultParam.Deserialize(
        co_await PennantRoot::DBRequest(PennantRoot::DBRequestType::RESULT, match));
    // One Answer serves both waits in turn: the panel for the learned ability, then the whole
    // view.
    const Answer<> closed;
    if (m_ResultParam.m_Learn && bAction) {
        m_AddSababi->Initialize(*m_ResultParam.m_Learn, closed);
        co_await closed;
    }
    const auto onSelectReplay = [this, nBattleId] {
        m_cPennantRoot->StartRoutine(
            m_cPennantRoot->ShowReplayView(nBattleId, PennantViewType::RESULT));
    };
    m_ResultUI->SetParam(*this, m_ResultParam, onSelectReplay, bAction);
    Show();
    m_HideCallback = closed;
    co_await closed;
}

void PennantResultView::Show() {
    m_ResultUI->Owner().SetActive(true);
}

void PennantResultView::Hide() {
    m_ResultUI->Hide();
    m_ResultUI->Owner().SetActive(false);
    ReleaseBackImage();
    // A copy is called, so the function outlives a change of m_HideCallback during the call.
    if (const auto callback = m_HideCallback) callback();
}

void PennantResultView::ReleaseBackImage() {
    m_BackImage->SetTexture(nullptr);
}

void PennantResultView::PlayBGM(int nPlayerScore, int nOpponentScore) {
    if (nPlayerScore != 0 || nOpponentScore != 0) {
        m_BGMID = nPlayerScore > nOpponentScore ? "jingle_battle_win" : "jingle_battle_lose";
    }
    App::Sound()->PlayBGMById(m_BGMID);
}

}  // namespace game
