#pragma once

#include "game/pennant/PennantRoot.h"
#include "game/pennant/ranking/PennantRankingData.h"
#include "game/pennant/ranking/PennantRanking_UI.h"

namespace game {

/// The view of the rankings, of this season and the last.
class PennantRanking_Root : public PennantView {
public:
    Routine Initialize() override;
    ServerAnswer InitializePastRankingTop();
    /// Fetches the places from that one on.
    ServerAnswer OverwritePastRankingPage(int rankingNum);
    void Hide() override { m_cUI->Owner().SetActive(false); }

    FIELDS(m_cUI)

    PennantRankingData cData, cPastData;

private:
    Need<PennantRanking_UI> m_cUI;
};

}  // namespace game
