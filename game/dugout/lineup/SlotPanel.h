#pragma once

#include <string>
#include <vector>

#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/dugout/lineup/DugoutRarityEffect.h"
#include "game/dugout/lists/DugoutCharaDataListUI.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// Base of the panels on which cards stand in the slots of the team.
class SlotPanel : public UtilUIBase, public CharaDataListener {
public:
    using Row = Ref<DugoutCharaDataListUI>;

    struct PostionObj {
        FIELDS(sceneObject, ePosLineup)

        Ref<Node> sceneObject;  // where the row stands
        Dugout::DUGOUT_POSLINEUP ePosLineup{};
        Row charaUI;
    };

    void Setup(DugoutPanelOwner& owner) { m_owner = &owner; }
    virtual void Show();
    void Hide() { Owner().SetActive(false); }

    virtual void SetChangeMode(bool bEnable);
    /// While a change waits to be saved.
    void BlinkTitle(bool state);
    /// Puts the rows that stand in the slots there.
    virtual void RefleshCharaUI();
    virtual void RefreshRarityEffect();

    void OnClickCharaDataList(const Row& row) override;

    FIELDS(m_PositionObj, m_ShadowObject, m_TitleLabel, m_title, m_Effect)

protected:
    /// Whether taps count now.
    bool IsFree() const { return !m_owner->IsCatching(); }
    /// Once around, as a tap on it does.
    void TurnTitle();

    std::vector<PostionObj> m_PositionObj;
    DugoutPanelOwner* m_owner = nullptr;  // holds this panel
    std::vector<Ref<DugoutRarityEffect>> m_Effect;

private:
    std::vector<Ref<Node>> m_ShadowObject;  // what shows only outside the change mode
    Need<Label> m_TitleLabel;
    std::string m_title;
};

}  // namespace game
