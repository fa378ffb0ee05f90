#pragma once

#include <functional>
#include <vector>

#include "engine/graphics/Material.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class BrixaSeries_TopScene;

/// Moves the waves of the map's sea.
class BrixaSeries_WaterSimple : public Component {
public:
    void OnFrame() override;

    void Setup(const Ref<Material>& material) { m_Mat = material; }

private:
    Ref<Material> m_Mat;
};

/// The places of the areas on the map, in their order.
class BrixaSeries_EarthMapUI : public UtilUIBase {
public:
    using SelectCallback = std::function<void(const Ref<Node>& obj, int nSelect)>;

    void SetSelectCallback(SelectCallback callback) { m_SelectCallback = std::move(callback); }
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    /// None for an area without a place.
    Ref<Node> GetStadium(int nAreaId) const;
    Vec3 GetStadiumPosition(int nAreaId) const;

    FIELDS(m_Stadium)

private:
    std::vector<Ref<Node>> m_Stadium;
    SelectCallback m_SelectCallback;
};

/// The map behind the panels, and the camera above it.
class BrixaSeries_MapManager : public Component {
public:
    void OnBegin() override;

    void Setup(BrixaSeries_TopScene& cTopScene, int nAreaId);
    void MoveCamera(int nAreaId);
    void EarthMapSelectCallback(const Ref<Node>&, int) {}  // its buttons lead nowhere

    FIELDS(m_CameraParent, m_EarthMapUI, m_WaterSimple, m_MapParent)

private:
    Need<Node> m_CameraParent;  // stands above the area in view
    Need<BrixaSeries_EarthMapUI> m_EarthMapUI;
    Need<BrixaSeries_WaterSimple> m_WaterSimple;
    Need<Node> m_MapParent;
    Ref<Node> m_Map;
};

}  // namespace game
