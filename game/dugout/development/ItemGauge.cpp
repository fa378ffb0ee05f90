/*
 * Lets the player spend items until their total worth fills a gauge. A tap on a button opens the
 * dialog for that item; each count it reports goes into m_items and redraws the gauge, and closing
 * it shows the choice on the buttons and calls OnChosen. Buttons and items are matched by index.
 * UpdateGauge runs the hooks CanGoOn and OnSum, also from within SetItems, so a derived class must
 * have ready what these read before it calls that.
 */
#include "game/dugout/development/ItemGauge.h"

#include <numeric>

#include "game/data/JSONElement.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/Grid.h"

namespace game {

void ItemGauge::OnWake() {
    m_AddDialog->Initialize([this](int index, int count) { return OnChangeItemNum(index, count); },
                            [this](int) {
                                ShowChoice();
                                OnChosen();
                            });
}

void ItemGauge::SetItems(std::vector<Item> items, int full) {
    m_items = std::move(items);
    m_full = full;
    m_AddDialog->Reset();
    for (size_t i = 0; i < m_Buttons.size(); ++i) {
        m_Buttons[i]->Owner().SetActive(i < m_items.size());
        if (i >= m_items.size()) continue;
        m_Buttons[i]->Initialize(int(i), m_items[i].id, Bind(this, &ItemGauge::OnSelectItem));
        m_Buttons[i]->Setup(m_items[i].owned);
    }
    if (!m_Buttons.empty()) {
        if (const auto grid = m_Buttons.front()->Owner().GetAbove<Grid>()) grid->Layout();
    }
    UpdateGauge();
}

int ItemGauge::Sum() const {
    return std::accumulate(m_items.begin(), m_items.end(), 0, [](int sum, const Item& item) {
        return sum + item.worth * item.chosen;
    });
}

int ItemGauge::GetNeedNum(int index) const {
    const Item& item = m_items.at(size_t(index));
    // Such an item could never fill the gauge, and a worth of 0 must not reach the division.
    if (item.worth < 1) return 0;
    // Leaves out this item's own choice, then rounds up: with 100 to fill, 20 from the others and
    // a worth of 30, 80 remain and 3 are needed.
    const int rest = m_full - (Sum() - item.worth * item.chosen);
    return rest / item.worth + (rest % item.worth >= 1 ? 1 : 0);
}

void ItemGauge::UpdateGauge() {
    m_Gauge->SetFill(m_full > 0 ? std::min(float(Sum()) / float(m_full), 1.0f) : 0);
    m_Gauge_Flash->SetActive(IsFull());
    m_DecideButton->SetEnabled(CanGoOn());
    ShowEnabled(m_DecideButton->Owner(), CanGoOn());
    OnSum();
}

// Choosing

void ItemGauge::OnSelectItem(int index) {
    GuiSoundHelper::PlayOKSound();
    for (size_t i = 0; i < m_Buttons.size(); ++i) {
        m_Buttons[i]->SetSelected(int(i) == index);
        m_Buttons[i]->SetEnable(int(i) == index);
    }
    const Item& item = m_items.at(size_t(index));
    m_AddDialog->Show(
        {.id = index, .count = item.chosen, .owned = item.owned, .needed = GetNeedNum(index)});
}

bool ItemGauge::OnChangeItemNum(int index, int count) {
    GuiSoundHelper::PlayOKSound();
    m_items.at(size_t(index)).chosen = count;
    UpdateGauge();
    return IsFull();
}

void ItemGauge::ShowChoice() {
    for (size_t i = 0; i < std::min(m_Buttons.size(), m_items.size()); ++i) {
        m_Buttons[i]->SetEnable(true);
        m_Buttons[i]->SetUseCount(m_items[i].chosen);
    }
    UpdateGauge();
}

void ItemGauge::ClearChoice() {
    for (Item& item : m_items) item.chosen = 0;
    // Reset skips the finish callback, so OnChosen is not called here.
    m_AddDialog->Reset();
    ShowChoice();
}

// Only changes m_items; ShowChoice has to follow to bring buttons and gauge up to date. An item
// without a button gets 0, since the player could not change it.
void ItemGauge::TakeRecommends(const JSONElement& reply) {
    const JSONElement recommends = reply.getElement("recommends");
    for (size_t i = 0; i < m_items.size(); ++i) {
        const JSONElement advice = recommends.getElement(std::to_string(m_items[i].id));
        const bool isThere = i < m_Buttons.size() && advice && advice.ContainsKey("use");
        m_items[i].chosen = isThere ? advice.getValueInt("use") : 0;
    }
}

}  // namespace game
