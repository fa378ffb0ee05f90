#pragma once

#include <vector>

#include "game/league/LeagueDialog.h"
#include "game/league/data/LeagueRequests.h"
#include "game/league/data/RankingCreateInfo.h"
#include "toolkit/TextInput.h"

namespace game {

class LeagueMainViewCreateUI;

/// A leader sets up a ranking. What he has chosen stays for the next time.
class LeagueRankingCreateDialog : public LeagueDialog {
public:
    void OnWake() override;
    void Show(LeagueMainViewCreateUI& createUI);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Name, m_RankingTypes, m_StartTimings, m_Rewards, m_Costs)

private:
    void OnNameChanged();
    void ShowChoices();
    Routine Create();
    /// As it will be when the server takes it.
    League::RankingCreateInfo Preview() const;

    Need<TextInput> m_Name;
    std::vector<Ref<Node>> m_RankingTypes;  // marks, by RankingType
    std::vector<Ref<SpriteView>> m_StartTimings, m_Rewards, m_Costs;
    League::NewRanking m_Ranking;
    Ref<LeagueMainViewCreateUI> m_CreateUI;
};

}  // namespace game
