#pragma once

#include "game/Game.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

/// Shows a picture of a bundle on the widget or the solid beside it:
///
///     <BundleTexture m_Bundle="BATTING_CENTER2016" m_Name="top_bg"/>
///
/// A widget then fills the screen, unless it is no background.
class BundleTexture : public Component {
public:
    void OnBegin() override;
    void OnDestroy() override;

    FIELDS(m_Bundle, m_Name, m_IsBackground)

private:
    AssetBundleManager::AssetBundleId m_Bundle{};
    std::string m_Name;
    bool m_IsBackground = true;
};

}  // namespace game
