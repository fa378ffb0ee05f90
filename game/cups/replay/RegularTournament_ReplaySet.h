#pragma once

#include "game/cups/soc/SOCTop_Data.h"
#include "game/playback/ReplaySet.h"

namespace game {

/// The teams before a match of the cup.
class RegularTournament_ReplaySet : public ReplaySet {
public:
    /// `bShowWin`: with how many they have won in a row. The result is that of the match.
    void Show(const ReplayData& cData, const SOCTop_Data::Battle& battle,
              const SOCTop_Data::BattleResult& cBattleResult, Action callback, bool bShowWin,
              const std::array<int, 2>& nGaugeTotalMax);

    void SetBackButtonCallback(Action callback) { m_BackButtonCallback = std::move(callback); }
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(ReplaySet, m_Day, m_Time, m_TimeAfter)

private:
    void ShowTeam(Team& team, const SOCTop_Data::Player& side, int64_t total, int64_t abilities,
                  bool bShowWin);

    Need<Label> m_Day, m_Time;
    std::string m_TimeAfter;
    Action m_BackButtonCallback;
};

}  // namespace game
