#include "game/pennant/result/PennantResultView.h"

#include "game/app/App.h"
#include "game/pennant/PennantRoot.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/SoundManager.h"

namespace game {

COMPONENT(PennantResultView)

void PennantResultView::Initialize(PennantRoot& cRoot, int nBattleId, bool bAction,
                                   Action onSelectReplay, Action onShowCallback,
                                   Action onHideCallback) {
    m_cPennantRoot = &cRoot;
    m_ShowCallback = std::move(onShowCallback);
    m_HideCallback = std::move(onHideCallback);
    m_ResultUI->Owner().SetActive(false);
    m_AddSababi->Owner().SetActive(false);
    AssetBundleManager::order()->LoadTexture(m_BackImage, AssetBundleId::PENNANT2016,
                                             "pennant_other", {});
    const auto onReply = Bind(this, [this, bAction, onSelectReplay](const std::string& reply) {
        StartRoutine(ShowResult(reply, bAction, onSelectReplay));
    });
    PennantRoot::DBRequest(PennantRoot::DBRequestType::RESULT, {{"battleId", nBattleId}}, onReply);
}

Routine PennantResultView::ShowResult(std::string reply, bool bAction, Action onSelectReplay) {
    m_ResultParam.Deserialize(JSONElement(reply));
    if (m_ResultParam.m_Learn && bAction) {
        const Answer<> closed;
        m_AddSababi->Initialize(*m_cPennantRoot, *m_ResultParam.m_Learn, closed);
        co_await closed;
    }
    m_ResultUI->SetParam(*this, m_ResultParam, onSelectReplay, bAction);
    Show();
}

void PennantResultView::Show() {
    m_ResultUI->Owner().SetActive(true);
    if (m_ShowCallback) m_ShowCallback();
}

void PennantResultView::Hide() {
    m_ResultUI->Hide();
    m_ResultUI->Owner().SetActive(false);
    ReleaseBackImage();
    if (const Action callback = m_HideCallback) callback();
}

void PennantResultView::ReleaseBackImage() {
    m_BackImage->SetTexture(nullptr);
}

void PennantResultView::PlayBGM(int nPlayerScore, int nOpponentScore) {
    if (nPlayerScore != 0 || nOpponentScore != 0) {
        m_BGMID = nPlayerScore > nOpponentScore ? "jingle_battle_win" : "jingle_battle_lose";
    }
    if (!m_BGMID.empty()) App::Sound()->PlayBGMById(m_BGMID);
}

}  // namespace game
