#pragma once

#include "game/events/owner/data/UserEventData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

using namespace toolkit;

/// The player's club, his money and the event's date, above a screen.
class OwnerHeader : public Component {
public:
    void Show(const UserEventData& user);

    FIELDS(m_TeamIcon, m_MoneyBillion, m_MoneyBillionText, m_MoneyBillionLess, m_Year, m_Month,
           m_Week)

private:
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_MoneyBillion, m_MoneyBillionLess;
    Need<Node> m_MoneyBillionText;
    Need<Label> m_Year, m_Month, m_Week;
};

}  // namespace game::Management
