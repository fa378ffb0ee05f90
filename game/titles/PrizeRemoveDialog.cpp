/*
 * Prefers the title's own picture template and falls back to the shared one.
 */
#include "game/titles/PrizeRemoveDialog.h"

namespace game {

COMPONENT(PrizeRemoveDialog)

std::string PrizeRemoveDialog::Picture() const {
    return m_Data.imgPath.empty() ? PrizeDetailDialog::Picture() : m_Data.PictureBy(m_Data.imgPath);
}

}  // namespace game
