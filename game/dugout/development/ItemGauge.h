#pragma once

#include <vector>

#include "game/dugout/development/ItemCountButton.h"
#include "game/dugout/development/ItemCountChooser.h"
#include "toolkit/SpriteView.h"

namespace game {

class JSONElement;

/// Items of several kinds, of which the player spends as many as fill a gauge.
class ItemGauge : public Component {
public:
    void OnWake() override;

    /// What nobody has paid for.
    void ClearChoice();

    FIELDS(m_Buttons, m_AddDialog, m_Gauge, m_Gauge_Flash, m_DecideButton)

protected:
    struct Item {
        int id = 0;
        std::string name;
        int owned = 0;
        int worth = 0;  // what one gives
        int rank = 0;
        int chosen = 0;
    };

    /// `full`: what fills the gauge; 0 can't be filled.
    void SetItems(std::vector<Item> items, int full);
    const std::vector<Item>& Items() const { return m_items; }
    int Sum() const;  // of what was chosen
    bool IsFull() const { return m_full > 0 && Sum() >= m_full; }
    /// How many of that item fill it, beside the others.
    int GetNeedNum(int index) const;
    /// What the server advises, in place of what was chosen.
    void TakeRecommends(const JSONElement& reply);
    void ShowChoice();

    virtual bool CanGoOn() const { return IsFull(); }
    virtual void OnSum() {}       // it has changed
    virtual void OnChosen() = 0;  // the player has chosen how many of an item

private:
    void OnSelectItem(int index);
    bool OnChangeItemNum(int index, int count);
    void UpdateGauge();

    std::vector<Ref<ItemCountButton>> m_Buttons;  // an item without one can't be chosen
    Need<ItemCountChooser> m_AddDialog;
    Need<SpriteView> m_Gauge;
    Need<Node> m_Gauge_Flash;
    Need<Button> m_DecideButton;

    std::vector<Item> m_items;
    int m_full = 0;
};

}  // namespace game
