/*
 * Writes the club's logo, money and the event's year, month and week from UserEventData into the
 * header; it keeps no copy, so changed figures need another call to Show.
 */
#include "game/events/owner/OwnerHeader.h"

#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

COMPONENT(Management::OwnerHeader)

void OwnerHeader::Show(const UserEventData& user) {
    const CalendarData& today = user.currentCalender;
    m_TeamIcon->SetSprite(ManagementUtil::ClubSprite("TeamLogo", user.teamId));
    ManagementUtil::ShowMoney(user.currentFund, *m_MoneyBillion, *m_MoneyBillionText,
                              *m_MoneyBillionLess);
    m_Year->SetText(std::to_string(today.year));
    m_Month->SetText(std::to_string(today.month));
    m_Week->SetText(std::to_string(today.week));
}

}  // namespace game::Management
