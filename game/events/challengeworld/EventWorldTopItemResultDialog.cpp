/*
 * Shows drawn prizes either as a single entry with its rarity or as a sorted list, and pages
 * through what the list has no room for. Show keeps the overflow in m_Rest, and closing hands it
 * back to Show until none is left.
 */
#include "game/events/challengeworld/EventWorldTopItemResultDialog.h"

#include <algorithm>

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

using namespace EventWorld;

COMPONENT(EventWorldTopItemResultDialog)

void EventWorldTopItemResultDialog::Show(const Lottery& lottery) {
    auto prizes = lottery.incentiveList;
    const bool isOne = prizes.size() == 1;
    m_OneItemGroup->SetActive(isOne);
    m_ListItemGroup->SetActive(!isOne);
    m_Rest.incentiveList.clear();
    if (isOne) {
        const LotteryIncentive& prize = prizes.front();
        m_Rarity->SetSprite(fmt::format("star{}", prize.rarity));
        ShowRowPicture(m_ItemTexture, prize.imgPath);
        m_ItemName->SetText(fmt::format("[fecb2f]{}[-]を手に入れた!!", prize.text));
    } else {
        std::ranges::stable_sort(prizes, {}, &LotteryIncentive::sortKey);
        for (size_t i = 0; i < m_ItemTexList.size(); ++i) {
            // Slots beyond the last prize get a blank one, which overwrites what an earlier page
            // left there.
            const LotteryIncentive prize = i < prizes.size() ? prizes[i] : LotteryIncentive();
            ShowRowPicture(m_ItemTexList[i], prize.imgPath);
            m_ItemNameList[i]->SetText(prize.rarityName + "\n" + prize.text);
        }
        const size_t shown = std::min(prizes.size(), m_ItemTexList.size());
        // With 10 prizes and 4 slots, the pages hold 4, 4 and 2.
        m_Rest.incentiveList.assign(prizes.begin() + static_cast<ptrdiff_t>(shown), prizes.end());
    }
    PlayInAnimation(nullptr);
}

void EventWorldTopItemResultDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(Bind(this, [this] {
        // Passes a copy, because Show clears m_Rest while it runs.
        if (!m_Rest.incentiveList.empty()) Show(Lottery(m_Rest));
    }));
}

}  // namespace game
