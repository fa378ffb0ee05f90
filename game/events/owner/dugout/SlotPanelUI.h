#pragma once

#include "game/dugout/lineup/DugoutRarityEffect.h"
#include "game/events/owner/dugout/EventDugoutCharaItemManager.h"
#include "game/ui/UtilUIBase.h"

namespace game::Management {

class DugoutMainScene;

/// Base of the panels on which players stand in the slots of the team. An empty slot is a button.
class SlotPanelUI : public UtilUIBase {
public:
    struct PostionObj {
        FIELDS(sceneObject, ePosLineup, unsetButton)

        Ref<Node> sceneObject;  // where the row stands
        DUGOUT_POSLINEUP ePosLineup{};
        Ref<Node> unsetButton;
    };

    void Setup(DugoutMainScene& scene) { m_MainScene = &scene; }
    void Show();
    void Hide() { Owner().SetActive(false); }
    /// Puts the rows that stand in the slots there.
    void RefleshCharaUI();
    bool IsThereEmpty() const;

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_PositionObj, m_Effect)

protected:
    /// The place in the order that goes with an empty slot.
    virtual DUGOUT_LINEUP LineupOf(DUGOUT_POSLINEUP slot) const = 0;
    std::vector<EventDugoutCharaItemManager::Row> Rows() const;  // by slot; some may be missing

    std::vector<PostionObj> m_PositionObj;
    Ref<DugoutMainScene> m_MainScene;

private:
    std::vector<Ref<DugoutRarityEffect>> m_Effect;  // as many as slots
};

}  // namespace game::Management
