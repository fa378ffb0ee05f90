/*
 * Declares a ranking view that switches between two lists, TERM and TOTAL, on top of RankingTop.
 * The base class is served by two overrides: one asks the server for the other view, the other
 * shows its reply.
 */
#pragma once

#include "game/ui/rankings/RankingDetail.h"
#include "game/ui/rankings/RankingTop.h"
#include "toolkit/Atlas.h"
#include "toolkit/Label.h"

namespace game {

class BrixaSeries_TopScene;

/// The rankings of one battle and of all, with their rewards.
class BrixaSeriesRankingTop : public RankingTop {
public:
    INNER_ENUM(VIEW, NONE = -1, TERM, TOTAL)

    void Show(BrixaSeriesRankingData& data, BrixaSeries_TopScene& scene);
    void Hide();
    void ChangeMainView(VIEW view);
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_TotalPoint, m_TotalRank, m_TermPoint, m_TermRank, m_TotalRankingUI, m_TermRankingUI,
           m_RankingTitle)

protected:
    ServerAnswer RequestOtherView() override;
    void ShowOtherView(const JSONElement& reply) override;

private:
    void UpdateUserstatus();
    void ShowTitle(VIEW view);

    Need<Label> m_TotalPoint, m_TotalRank, m_TermPoint, m_TermRank;
    Need<RankingDetail> m_TotalRankingUI, m_TermRankingUI;
    Need<Label> m_RankingTitle;
    // NONE until a first view is chosen, so neither list counts as shown yet.
    VIEW m_eCurrentViewType = VIEW::NONE;
    // A plain pointer, so this class neither frees the data nor keeps it alive.
    BrixaSeriesRankingData* m_CachedData = nullptr;  // of the scene
    Ref<BrixaSeries_TopScene> m_Scene;
};

}  // namespace game
