/*
 * Fetches the rankings from the server and keeps them for the UI, this season's in cData and the
 * last one's in cPastData. The UI awaits the two requests for the last season before it draws from
 * cPastData.
 */
#include "game/pennant/ranking/PennantRanking_Root.h"

#include "game/data/JSONElement.h"

namespace game {

COMPONENT(PennantRanking_Root)

using DBRequestType = PennantRoot::DBRequestType;

Routine PennantRanking_Root::Initialize() {
    const JSONElement reply = co_await PennantRoot::DBRequest(DBRequestType::RANKING_LIST);
    // Deserialize leaves alone what the reply lacks, so old values would otherwise remain.
    cData = {};
    cData.Deserialize(reply);
    m_cUI->Owner().SetActive(true);
    m_cUI->Initialize(*this);
}

ServerAnswer PennantRanking_Root::InitializePastRankingTop() {
    return PennantRoot::DBRequest(DBRequestType::PAST_RANKING_LIST, {{"rankingNum", 1}})
        .Into(Bind(this, [this](const JSONElement& reply) {
            cPastData = {};
            cPastData.Deserialize(reply);
        }));
}

ServerAnswer PennantRanking_Root::OverwritePastRankingPage(int rankingNum) {
    // No reset here: only page 0 changes, and the last season's other page stays for its tab.
    return PennantRoot::DBRequest(DBRequestType::PAST_RANKING_LIST,
                                  {{"rankingNum", rankingNum}, {"isTotalScroll", true}})
        .Into(Bind(this, [this](const JSONElement& reply) { cPastData.OverwritePagelist(reply); }));
}

}  // namespace game
