#pragma once

#include "engine/graphics/Material.h"
#include "game/Game.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

/// Dresses the walls and nets of a cage for batting with an event's pictures, "Ball_park" and
/// "Ball_park_net" of its bundle:
///
///     <node copy="Batting/Cage" m_Bundle="BATTING_CENTER2016"/>
class BattingCage : public Component {
public:
    void OnBegin() override;
    void OnDestroy() override;

    FIELDS(m_Bundle, m_Park, m_Net)

private:
    AssetBundleManager::AssetBundleId m_Bundle{};
    Need<Material> m_Park, m_Net;  // of all walls, of all nets
};

}  // namespace game
