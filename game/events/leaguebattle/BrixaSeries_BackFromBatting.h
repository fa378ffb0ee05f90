#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "game/events/leaguebattle/BrixaSeries_MiniMap.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// Shows on a small map what a batting has changed: who holds the areas, and the fever.
class BrixaSeries_BackFromBatting : public UtilUIBase {
public:
    /// Calls back when the player closes it, or at once when nothing has changed.
    void Show(std::shared_ptr<const BrixaSeries::SelectData> cPrevData,
              std::shared_ptr<const BrixaSeries::SelectData> cData, int nViewAreaID,
              Action callback);
    void SetupArea(int areaId, bool fillAnim);
    void ShowAnimAreaCountEvent();
    void ShowEndEvent() { Owner().SetActive(false); }
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_LeagueColor, m_FanNekkyoC, m_FanNekkyoP, m_MapParent)
    METHODS(BrixaSeries_BackFromBatting, ShowAnimAreaCountEvent, ShowEndEvent)

private:
    void ShowFever(bool isCentral);
    void FillMap(int nViewAreaID);
    void ShowPositions(bool isShown) const;
    static void ShowNewCount(const Ref<Label>& label, int before, int now);
    Routine DelayActiony(float seconds, Action action);

    std::vector<Colour> m_LeagueColor;  // neither side, Central, Pacific
    Need<SpriteView> m_FanNekkyoC, m_FanNekkyoP;
    Need<Node> m_MapParent;
    std::optional<BrixaSeries_MiniMap> m_cMiniMap;
    std::shared_ptr<const BrixaSeries::SelectData> m_Data, m_PrevData;
    bool m_bShowEnd = false;     // taps count
    bool m_bOnlyNekkyo = false;  // no area changed hands
    Action m_EndCallback;
};

}  // namespace game
