#pragma once

#include <vector>

#include "game/cups/soc/RegularTournament_ViewBase.h"
#include "game/exchange/SOCMedalItem_Data.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"

namespace game {

/// The exchange of the cup's medals: items, and power-ups for the cup's team. It stands in a scene
/// of its own, and as a view in the cup's.
class MedalExchangeTopUI : public RegularTournament_ViewBase {
public:
    INNER_ENUM(TAB_TYPE, ITEM = 0, POWERUP, NONE)

    void OnWake() override;

    /// In its own scene: the list is there already.
    void Show(MedalExchange::SOCMedalItem_Data data);
    /// In the cup's: fetches it.
    void Enter(Action onOpened) override;
    void Leave(Action onClosed) override;

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void PlayInAnimation(Action callback) override;

    FIELDS_OF(RegularTournament_ViewBase, m_CurrentMedalCountLabel, m_List, m_LeftSelectionObjs,
              m_RightSelectionObjs, m_InAnimTargetList, m_BackButton)

private:
    void SetupObjects(MedalExchange::SOCMedalItem_Data data);
    void ChangeTabType(TAB_TYPE type);
    Routine RequestExchange(MedalExchange::MedalItemLineData item);
    Routine Fetch();
    Routine FetchAnew();  // over the list that shows
    void ShowTutorial();

    Need<Label> m_CurrentMedalCountLabel;
    Need<RowList> m_List;
    // What shows while the items or the power-ups do
    std::vector<Ref<Node>> m_LeftSelectionObjs, m_RightSelectionObjs;
    std::vector<Ref<Node>> m_InAnimTargetList;  // slide in, one after another
    Need<Node> m_BackButton;

    std::vector<Vec3> m_places;  // of those at rest
    TAB_TYPE m_TabType = TAB_TYPE::NONE;
    MedalExchange::SOCMedalItem_Data m_CacheData;
    std::vector<MedalExchange::MedalItemLineData> m_shown;
};

}  // namespace game
