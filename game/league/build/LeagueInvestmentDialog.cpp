/*
 * Supplies the two ways of investing in the league, with money or with tickets, on top of the
 * shared wheel dialog. Each class tells the wheel how much the player holds and turns the chosen
 * number into a question and an investment. The two lead to each other: the ticket button replaces
 * the money dialog, and closing the ticket dialog brings the money one back.
 */
#include "game/league/build/LeagueInvestmentDialog.h"

#include "game/data/NumberText.h"
#include "game/league/LeagueInfomationUI.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueInvestmentDialog)
COMPONENT(LeagueInvestmentTicketDialog)

using League::LeagueData;

namespace {

constexpr int64_t Unit = 10000;

}  // namespace

// Money

std::string LeagueInvestmentDialog::HoldingText() const {
    return NumberText::Grouped(Holding()) + " 万";
}

// Whole units, rounded down: 25,999 of money counts as 2.
int64_t LeagueInvestmentDialog::Holding() const {
    return LeagueData::Top().userInfo.Money() / Unit;
}

void LeagueInvestmentDialog::OnChecked() {
    const int tickets = LeagueData::Top().userInfo.CreateLeagueTicketCount();
    LeagueWidgets::ShowPressable(*m_UseTicketButton, tickets >= 1);
}

// The base sees each click first; only the ticket button does more here.
void LeagueInvestmentDialog::OnClickMisc(const Ref<Node>& obj) {
    LeagueWheelDialog::OnClickMisc(obj);
    if (obj->Name() != "UseTicketButton") return;
    Close(NONE);
    Dialog<LeagueInvestmentTicketDialog>()->Show(*m_InfomationUI);
}

// The question works with the full sum, not the rounded holding. With 3 chosen and 125,000 held,
// the amount is 30,000 and the text shows 125,000→95,000.
Routine LeagueInvestmentDialog::Decide() {
    const int64_t amount = Number() * Unit, held = LeagueData::Top().userInfo.Money();
    const std::string question =
        fmt::format("{} マネー出資しますか\n\n所持マネー：\n{}→{}", NumberText::Grouped(amount),
                    NumberText::Grouped(held), NumberText::Grouped(held - amount));
    return Invest("資金投入", question, amount, 0);
}

// Tickets

std::string LeagueInvestmentTicketDialog::HoldingText() const {
    return NumberText::Grouped(Holding()) + " 枚";
}

int64_t LeagueInvestmentTicketDialog::Holding() const {
    return LeagueData::Top().userInfo.CreateLeagueTicketCount();
}

void LeagueInvestmentTicketDialog::OnClickClose(const Ref<Node>& obj) {
    LeagueWheelDialog::OnClickClose(obj);
    if (m_InfomationUI) Dialog<LeagueInvestmentDialog>()->Show(*m_InfomationUI);
}

// Passes no money, just the number of tickets; their worth appears in the question only. 3 tickets
// out of 5 read as 30000 of money and 5→2.
Routine LeagueInvestmentTicketDialog::Decide() {
    const int64_t count = Number(), held = Holding();
    const std::string question = fmt::format(
        " リーグ創設チケットを{}枚使用して、\n{}マネーを出資しますか\n\n※所持チケット\n{}→{}",
        count, count * LEAGUE_TICKET_INVEST_PRICE, held, held - count);
    return Invest("チケット投入", question, 0, static_cast<int>(count));
}

}  // namespace game
