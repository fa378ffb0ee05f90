#pragma once

#include <string>

#include "game/resources/AssetBundleManager.h"
#include "game/ui/effects/CommonInfoUI.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::FruitsRush {

using namespace toolkit;

/// Announces over the whole screen that a mode of the slot event begins or ends.
class CutInUI : public Component {
public:
    void Setup();  // nothing shows

    /// The rush that comes at the end of a route has a picture of its own.
    Routine ShowTobboRashEffect(bool isCompleteRouteAnimation);
    /// `bonusMode`: the symbol of the zone.
    Routine ShowMiracleZoneEffect(int bonusMode, int battleCount);
    Routine ShowTobboRashFinishEffect();
    Routine ShowMiracleZoneFinishEffect();

    FIELDS(m_CutIn, m_Picture, m_MiracleZoneBattleCount, m_FadeBackImage)

private:
    Routine ShowCutinAnimation(AssetBundleId bundle, std::string picture);

    Need<CommonInfoUI> m_CutIn;
    Need<PictureView> m_Picture;
    Need<SpriteView> m_MiracleZoneBattleCount;
    Need<Node> m_FadeBackImage;
};

}  // namespace game::FruitsRush
