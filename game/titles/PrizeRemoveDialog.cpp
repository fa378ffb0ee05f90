#include "game/titles/PrizeRemoveDialog.h"

#include "game/titles/PrizeUtil.h"

namespace game {

COMPONENT(PrizeRemoveDialog)

std::string PrizeRemoveDialog::Picture() const {
    return m_Data.imgPath.empty() ? PrizeDetailDialog::Picture() : m_Data.PictureBy(m_Data.imgPath);
}

void PrizeRemoveDialog::OnClickDecide(Action onChanged) {
    PrizeUtil::DBRequestPrizeRemove(std::move(onChanged), nullptr);
}

}  // namespace game
