#pragma once

#include "game/league/build/LeagueWheelDialog.h"

namespace game {

/// The member gives money, in units of ten thousand.
class LeagueInvestmentDialog : public LeagueWheelDialog {
public:
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(LeagueWheelDialog, m_UseTicketButton)

private:
    std::string HoldingText() const override;
    int64_t Holding() const override;
    Routine Decide() override;
    void OnChecked() override;

    Need<Node> m_UseTicketButton;
};

/// He gives tickets with which he could found a league himself.
class LeagueInvestmentTicketDialog : public LeagueWheelDialog {
public:
    static constexpr int LEAGUE_TICKET_INVEST_PRICE = 10000;

    /// Back to the money.
    void OnClickClose(const Ref<Node>& obj) override;

private:
    std::string HoldingText() const override;
    int64_t Holding() const override;
    Routine Decide() override;
};

}  // namespace game
