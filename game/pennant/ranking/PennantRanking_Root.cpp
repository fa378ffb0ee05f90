#include "game/pennant/ranking/PennantRanking_Root.h"

#include "game/data/JSONElement.h"

namespace game {

COMPONENT(PennantRanking_Root)

void PennantRanking_Root::Initialize(PennantRoot& cRoot, Action onShowCallback) {
    m_cPennantRoot = &cRoot;
    const auto onReply = Bind(this, [this, onShowCallback](const std::string& reply) {
        if (m_cPennantRoot->ViewType() != PennantViewType::RANKING) return;
        cData = {};
        cData.Deserialize(JSONElement(reply));
        m_cUI->Owner().SetActive(true);
        m_cUI->Initialize(*this);
        if (onShowCallback) onShowCallback();
    });
    PennantRoot::DBRequest(PennantRoot::DBRequestType::RANKING_LIST, {}, onReply);
}

void PennantRanking_Root::InitializePastRankingTop(Action onComplete) {
    const auto onReply = Bind(this, [this, onComplete](const std::string& reply) {
        cPastData = {};
        cPastData.Deserialize(JSONElement(reply));
        if (onComplete) onComplete();
    });
    PennantRoot::DBRequest(PennantRoot::DBRequestType::PAST_RANKING_LIST, {{"rankingNum", 1}},
                           onReply);
}

void PennantRanking_Root::OverwritePastRankingPage(Action onComplete, int rankingNum) {
    const auto onReply = Bind(this, [this, onComplete](const std::string& reply) {
        cPastData.OverwritePagelist(JSONElement(reply));
        if (onComplete) onComplete();
    });
    PennantRoot::DBRequest(PennantRoot::DBRequestType::PAST_RANKING_LIST,
                           {{"rankingNum", rankingNum}, {"isTotalScroll", true}}, onReply);
}

}  // namespace game
