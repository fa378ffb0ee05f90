#pragma once

#include <vector>

#include "engine/graphics/MeshRenderer.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// Compares two teams on six axes: the player's polygon, a ring for the bonus around it, and the
/// opponent's polygon. Shown, they grow from the middle, the player's first.
class UI_RadarChart : public UtilUIBase {
public:
    using Status = std::vector<int>;  // one value for each axis, from the right counter-clockwise

    /// nMaxLength: the value that reaches the edge.
    void Setup(int nMaxLength, Status lstPlayerStatus, Status lstStrengthStatus,
               Status lstOpponentStatus);
    void CreateChart();
    void Show();
    void Hide();
    void Leave();
    void OnFinish_Show() { m_bShow = true; }
    void OnFinish_Hide();
    void OnClickMisc(const Ref<Node>& touchObj) override;

    bool bShow() const { return m_bShow; }
    int ChartPoint(int status) const;

    FIELDS(m_PlayerMeshFilter, m_StrengthMeshFilter, m_OpponentMeshFilter)
    METHODS_OF(UI_RadarChart, UtilUIBase, OnFinish_Show, OnFinish_Hide)

private:
    static constexpr int MAX_POINT = 100;     // radius of the chart, in its own units
    static constexpr float MAX_LENGTH = 100;  // points of the largest value

    void RemoveChart();
    void ShowPlayerChartAnimation();
    void ShowOpponentChartAnimation();
    void UpdatePlayer(float fStep);
    void UpdateOpponent(float fStep);

    // All meshes as far as the growth has come: 0 to 1.
    void GetMesh(MeshRenderer& holder, const Status& values, float ChartStep) const;
    void GetDonutsMesh(MeshRenderer& holder, const Status& inner, const Status& outer,
                       float ChartStep) const;
    void UpdateVertices(Mesh& mesh, const Status& values, float fStep) const;
    void UpdateVertices(Mesh& mesh, const Status& inner, const Status& outer, float fStep) const;
    float Radius(const Status& values, int axis, float fStep) const;

    Need<MeshRenderer> m_PlayerMeshFilter, m_StrengthMeshFilter, m_OpponentMeshFilter;
    int m_nMaxLength = 0;
    bool m_bShow = false;
    Status m_lstPlayerStatus;
    Status m_lstStrengthStatus;  // with the bonus: the ring's outer edge
    Status m_lstOpponentStatus;
};

}  // namespace game
