#pragma once

#include "game/Game.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

/// Shows a picture of a bundle on the widget or the solid beside it:
///
///     <BundleTexture m_Bundle="BATTING_CENTER2016" m_Name="top_bg"/>
///
/// A widget then covers the screen, unless it keeps its size.
class BundleTexture : public Component {
public:
    void OnBegin() override;
    void OnDestroy() override;

    FIELDS(m_Bundle, m_Name, m_Covers)

private:
    AssetBundleManager::AssetBundleId m_Bundle{};
    std::string m_Name;
    bool m_Covers = true;  // a widget grows until it covers the screen
};

}  // namespace game
