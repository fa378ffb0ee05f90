#pragma once

#include "game/ui/UtilUIBase.h"
#include "toolkit/RowList.h"

namespace game {

class DugoutPanelOwner;

/// Base of panels that list abilities of the team and show each of them on a page of its own, which
/// "ArrowL" and "ArrowR" turn.
class AbilityPanel : public UtilUIBase {
public:
    void Setup(DugoutPanelOwner& owner) { m_owner = &owner; }
    void Hide() { Owner().SetActive(false); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_ListView, m_DetailView, m_List, m_PrevArrow, m_NextArrow)

protected:
    void ShowList(bool isList = true);
    void ShowDetail(int number);  // stays where it is past the ends
    int Detail() const { return m_ShowDetailIndex; }

    virtual size_t Count() const = 0;
    virtual void FillDetail(size_t number) = 0;

    Need<Node> m_ListView, m_DetailView;
    Need<toolkit::RowList> m_List;
    Need<Node> m_PrevArrow, m_NextArrow;
    DugoutPanelOwner* m_owner = nullptr;  // holds this panel

private:
    int m_ShowDetailIndex = 0;
};

}  // namespace game
