#pragma once

#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/CentreSnap.h"
#include "toolkit/ScrollView.h"

namespace game::PlayersDictionary {

class CardListItem;

/// The cards with which a visit begins, side by side: the one in the middle is large and clear, the
/// others shrink and fade. The last one brings the button that closes it.
class CardScrollUI : public UtilUIBase {
public:
    void OnFrame() override;

    void Init();
    void Show();
    void Hide();

    void OnClickClose(const Ref<Node>& obj) override;
    void OnCenter();

    FIELDS(m_CardListBase, m_ScrollView, m_CenterOnChild, m_Close)

private:
    void SetupCard();
    void FindCentre();

    static constexpr int nWidthRange = 200;  // from one card to the next
    static constexpr float fAlphaScaleFactor = 9;

    Need<CardListItem> m_CardListBase;
    Need<ScrollView> m_ScrollView;
    Need<CentreSnap> m_CenterOnChild;  // the parent of the cards
    Need<Node> m_Close;
    std::vector<Ref<CardListItem>> m_CardList;
    size_t m_CurrentItemIdx = 0;  // in the middle
    float m_lastX = 0;            // of the last card at first, in the world: the unit of distances
    float fMaxScale = 0.8f, fMinScale = 0.3f;
    bool bCreate = false;     // a card is on its way
    size_t nCreateIndex = 0;  // how many are there, with that one
};

}  // namespace game::PlayersDictionary
