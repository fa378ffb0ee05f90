#pragma once

#include "game/dugout/data/SubAbility.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"

namespace game {

using namespace toolkit;

/// A magazine that teaches a sub ability, and how many the player has.
class DugoutSubAbilityMagazineSet : public Component {
public:
    void Setup(const Dugout::SubAbilityMagazine& data, int starCount);

    const Dugout::SubAbilityMagazine& SubAbilityMagazineData() const {
        return m_CachedSubAbiMagazineData;
    }
    int StarCount() const { return m_StarCount; }

    /// Ten magazines fit into the window.
    static void FitScroll(ScrollView& view, size_t magazines);

    FIELDS(m_IconTexture, m_SubAbilityMagazineCountLabel)

private:
    Need<PictureView> m_IconTexture;
    Need<Label> m_SubAbilityMagazineCountLabel;
    Dugout::SubAbilityMagazine m_CachedSubAbiMagazineData;
    int m_StarCount = 0;
};

}  // namespace game
