#pragma once

#include <vector>

#include "game/dugout/lists/DugoutCharaDataListUI.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class DugoutPanelOwner;

/// The batting order. Two taps let two players change their places.
class DugoutBattingOrderListUI : public UtilUIBase, public CharaDataListener {
public:
    using Row = Ref<DugoutCharaDataListUI>;

    void Setup(DugoutPanelOwner& owner) { m_owner = &owner; }
    virtual void Show();
    virtual void Hide() { Owner().SetActive(false); }

    void OnClickCharaDataList(const Row& row) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_LineupObj, m_SelectionMarker)

protected:
    virtual void OnUnselected() {}  // by a second tap on the same player

    DugoutPanelOwner* m_owner = nullptr;  // holds this panel

private:
    void SwapSelectData(const Row& first, const Row& second);
    void Select(const Row& row);
    Routine Save();
    void Leave();

    std::vector<Ref<Node>> m_LineupObj;        // by place in the order
    std::vector<Ref<Node>> m_SelectionMarker;  // the same
    Row m_curSelectUI;                         // tapped first
};

}  // namespace game
