#pragma once

#include "engine/input/Gestures.h"
#include "game/titles/PrizeData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/RowList.h"

namespace game {

class PrizeMainScene;

/// The titles of a category, a page at a time.
class PrizeListUI : public UtilUIBase {
public:
    void OnEnable() override;
    void OnDisable() override;

    void Show(int categoryID);
    void Hide() { Owner().SetActive(false); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_MainScene, m_List, m_NextButton, m_PrevButton)

private:
    void onSwipeEnd(const Swipe& sw);
    void Turn(int pages);
    Routine Fetch(int page);
    /// Offers to wear the title, or to take it off.
    Routine Offer(Prize::PrizeListData title);
    void Setup();
    void UpdatePagingButton();

    Need<PrizeMainScene> m_MainScene;
    Need<RowList> m_List;
    Need<Node> m_NextButton, m_PrevButton;
    int m_SelectCategoryID = 0;
    int m_Page = 0;
};

}  // namespace game
