/*
 * Puts the name and the picture of an incentive on its two objects, which SetShown switches on and
 * off together.
 */
#include "game/playback/IncentiveView.h"

#include "game/app/App.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(IncentiveView)

void IncentiveView::SetIncentive(const Incentive& incentive) {
    m_NameText->text = incentive.Name;
    App::Texture()->load(m_ImageObj, incentive.ImagePath, nullptr);
}

void IncentiveView::SetShown(bool shown) {
    m_NameText->Owner().SetActive(shown);
    m_ImageObj->SetActive(shown);
}

}  // namespace game
