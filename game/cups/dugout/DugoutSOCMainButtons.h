#pragma once

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game {

class DugoutPanelOwner;

/// The bar above the cup's dugout: money, and the team's strength.
class DugoutSOCHeaderUI : public Component {
public:
    /// To what the server last said.
    void UpdateParameter();
    void UpdateTotalMoney(int64_t totalCost);
    void UpdateTotalCapa(int64_t totalCapa);

    FIELDS(m_SlimHeaderMoney, m_SlimHeaderTotalPoint)

private:
    Need<Label> m_SlimHeaderMoney, m_SlimHeaderTotalPoint;
};

/// The buttons below the cup's team. While cards are being changed there are two of them, OK and
/// back.
class DugoutSOCMainButtons : public UtilUIBase {
public:
    void Setup(DugoutPanelOwner& owner) { m_owner = &owner; }
    void Show();
    void Hide() { Owner().SetActive(false); }

    void EnableSocTopButton(bool bEnable);
    void SetChangeMode(bool bEnable);

    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_ChangeParent, m_FooterParent, m_EventButton, m_ToSOCTop, m_ActiveSubAbiButton)

private:
    Need<Node> m_ChangeParent, m_FooterParent;
    Need<Node> m_EventButton;
    std::vector<Ref<Node>> m_ToSOCTop;
    Need<Node> m_ActiveSubAbiButton;
    DugoutPanelOwner* m_owner = nullptr;  // holds these buttons
};

}  // namespace game
