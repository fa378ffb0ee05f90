/*
 * Shows the icon and count of one magazine, and keeps its data and star count so that a later tap
 * can be answered from this object.
 */
#include "game/dugout/development/DugoutSubAbilityMagazineSet.h"

#include "game/app/App.h"
#include "game/resources/ImageLoadManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(DugoutSubAbilityMagazineSet)

void DugoutSubAbilityMagazineSet::Setup(const Dugout::SubAbilityMagazine& data, int starCount) {
    m_CachedSubAbiMagazineData = data;
    m_StarCount = starCount;
    m_SubAbilityMagazineCountLabel->SetText(std::to_string(data.cnt));
    App::Texture()->load(m_IconTexture, ImageLoadManager::I()->GetItemIconURI(data.id));
}

void DugoutSubAbilityMagazineSet::FitScroll(ScrollView& view, size_t magazines) {
    constexpr size_t FITTING = 10;
    // Ten magazines leave the view disabled, as 10 > 10 is false; the eleventh enables it.
    view.SetEnabled(magazines > FITTING);
    view.ResetPosition();
}

}  // namespace game
