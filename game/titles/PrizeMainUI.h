#pragma once

#include "game/titles/PrizeEasterEgg.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/RowList.h"

namespace game {

class PrizeMainScene;

/// The categories of titles.
class PrizeMainUI : public UtilUIBase {
public:
    /// With what is known.
    void Show();
    /// With what the server says now.
    void UpdateList();
    void Hide();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_MainScene, m_List, m_RemoveButton, m_EasterEgg)

private:
    void Setup();
    Routine Fetch();
    Routine OfferRemoval();
    void SetupRemoveButton();

    Need<PrizeMainScene> m_MainScene;
    Need<RowList> m_List;
    Need<Button> m_RemoveButton;
    Need<PrizeEasterEgg> m_EasterEgg;
};

}  // namespace game
