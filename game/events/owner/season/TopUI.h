#pragma once

#include "game/events/owner/ManagementScreen.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

/// Where a career as an owner begins, goes on or starts anew.
class TopUI : public ManagementScreen {
public:
    void Show();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Date, m_MoneyBillion, m_BillionLabel, m_Money, m_TeamIcon, m_ContinueButton,
           m_StartButton, m_OpinionButton, m_CommonGrid)

private:
    void Setup();
    Routine OnClickStartButton();
    /// Whether he gives up what he has.
    Routine RenewDialog(bool& isSure);
    Routine ShowRanking();
    Routine OnClickOpinionButton();
    Routine LeaveForWeb(std::string url);

    Need<Label> m_Date;  // the event's last day
    Need<Label> m_MoneyBillion, m_Money;
    Need<Node> m_BillionLabel;
    Need<SpriteView> m_TeamIcon;
    Need<Button> m_ContinueButton, m_StartButton, m_OpinionButton;
    Need<Grid> m_CommonGrid;
};

}  // namespace game::Management
