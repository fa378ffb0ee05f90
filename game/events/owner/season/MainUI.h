#pragma once

#include <memory>

#include "game/events/owner/ManagementScreen.h"
#include "game/events/owner/OwnerHeader.h"
#include "game/events/owner/TeamRanking.h"
#include "game/events/owner/data/DBRequestManagement.h"
#include "game/events/owner/season/EnergyMeter.h"
#include "game/events/owner/season/SeasonNews.h"
#include "game/events/owner/season/WeeklySchedule.h"
#include "toolkit/Grid.h"

namespace game::Management {

/// The owner's desk: his week, the league, his money, and what he can do today. The server moves
/// the season on.
class MainUI : public ManagementScreen {
public:
    void OnFrame() override;

    void Show();

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_EventEndDate, m_Header, m_WeeklySchedule, m_Ranking, m_TeamRanking,
           m_ContractablePlayers, m_ContractablePlayersFrame, m_ContractableBatter,
           m_ContractablePitcher, m_OffSeason, m_RemainingOffSeasonCount, m_Energy,
           m_EnergyRecoverButton, m_ButtonGrid, m_BattleButton, m_ShapeButton, m_NewContractButton,
           m_RenewContractButton, m_RewardPointText, m_RewardItemText)

private:
    void Setup();
    void ShowWeek();
    void ShowNextReward();
    /// What belongs to the season's phase and to today.
    void ShowLayout();
    void SetTouchableButtonForEnergy(bool bEnable);

    // What the player reads when he comes in
    Routine TellNews();
    Routine ShowGetRewardItemDialog();
    void ShowTutorials(SeasonNews::Then which);

    void Open(const std::string& button);
    Routine OpenPlayers(RequestCharaListType list, SceneRoot::SUBSCENE subScene);
    Routine GoBack();
    /// `then`: the button that wanted the energy, if any.
    Routine RecoverEnergy(std::string then);

    Need<Label> m_EventEndDate;
    Need<OwnerHeader> m_Header;
    std::vector<Ref<WeeklySchedule>> m_WeeklySchedule;
    Need<Node> m_Ranking;
    std::vector<Ref<TeamRanking>> m_TeamRanking;
    Need<Node> m_ContractablePlayers, m_ContractablePlayersFrame;
    Need<Label> m_ContractableBatter, m_ContractablePitcher;
    Need<Node> m_OffSeason;
    Need<Label> m_RemainingOffSeasonCount;
    Need<EnergyMeter> m_Energy;
    Need<Button> m_EnergyRecoverButton;
    Need<Grid> m_ButtonGrid;
    Need<Button> m_BattleButton, m_ShapeButton, m_NewContractButton, m_RenewContractButton;
    Need<Label> m_RewardPointText, m_RewardItemText;

    std::shared_ptr<OfficeData> m_OfficeData;  // stays while the scene is being left
};

}  // namespace game::Management
