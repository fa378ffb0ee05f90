#pragma once

#include "game/events/owner/players/CharaListItem.h"
#include "game/ui/UtilUIBase.h"

namespace game::Management {

class DugoutMainScene;

/// The batting order. Two taps let two players change their places.
class BattingOrderListUI : public UtilUIBase {
public:
    void Setup(DugoutMainScene& scene) { m_MainScene = &scene; }
    void Show();
    void Hide() { Owner().SetActive(false); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;

    FIELDS(m_LineupObj, m_SelectionMarker)

private:
    void ShowPlayers();
    void Select(int place);
    Routine ChangePlaces(Chara card, Chara other);
    Routine Decide();

    std::vector<Ref<CharaListItem>> m_LineupObj;  // by place; the first is "Select00"
    std::vector<Ref<Node>> m_SelectionMarker;     // the same
    Ref<DugoutMainScene> m_MainScene;
    int m_curSelect = -1;
};

}  // namespace game::Management
