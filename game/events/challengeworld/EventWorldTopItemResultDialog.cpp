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
    if (isOne) {
        const LotteryIncentive& prize = prizes.front();
        m_Rarity->SetSprite(fmt::format("star{}", prize.rarity));
        ShowRowPicture(m_ItemTexture, prize.imgPath);
        m_ItemName->SetText(fmt::format("[fecb2f]{}[-]を手に入れた!!", prize.text));
    } else {
        std::ranges::stable_sort(prizes, {}, &LotteryIncentive::sortKey);
        for (size_t i = 0; i < m_ItemTexList.size(); ++i) {
            const LotteryIncentive prize = i < prizes.size() ? prizes[i] : LotteryIncentive();
            ShowRowPicture(m_ItemTexList[i], prize.imgPath);
            m_ItemNameList[i]->SetText(prize.rarityName + "\n" + prize.text);
        }
    }
    PlayInAnimation(nullptr);
}

void EventWorldTopItemResultDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
