/*
 * Draws three lists of values as flat meshes around a common middle and lets them grow. Setup
 * stores the values and builds the meshes through CreateChart, with all points still in the
 * middle. Show then runs tweens that rewrite only the vertices, by way of UpdateVertices and
 * Radius, while the triangles stay as they were built; so Setup has to come before Show. Hide
 * stops the tweens and puts the points back in the middle.
 */
#include "game/ui/widgets/UI_RadarChart.h"

#include <cmath>

#include "engine/motion/Tween.h"

namespace game {

namespace {

constexpr int Axes = 6;

// A unit vector: axis 0 points right at (1, 0), axis 1 is 60 degrees further at about (0.5, 0.87).
Vec2 Direction(int axis) {
    const float angle = glm::radians(static_cast<float>(axis) * 360 / Axes);
    return {std::cos(angle), std::sin(angle)};
}

}  // namespace

COMPONENT(UI_RadarChart)

void UI_RadarChart::Setup(int nMaxLength, Status lstPlayerStatus, Status lstStrengthStatus,
                          Status lstOpponentStatus) {
    m_nMaxLength = nMaxLength;
    m_lstPlayerStatus = std::move(lstPlayerStatus);
    m_lstStrengthStatus = std::move(lstStrengthStatus);
    m_lstOpponentStatus = std::move(lstOpponentStatus);
    CreateChart();
}

void UI_RadarChart::CreateChart() {
    GetMesh(*m_OpponentMeshFilter, m_lstOpponentStatus, 0);
    GetMesh(*m_PlayerMeshFilter, m_lstPlayerStatus, 0);
    GetDonutsMesh(*m_StrengthMeshFilter, m_lstPlayerStatus, m_lstStrengthStatus, 0);
}

void UI_RadarChart::Show() {
    // Set before the growth begins, so that Hide also works in the midst of it.
    m_bShow = true;
    ShowPlayerChartAnimation();
}

void UI_RadarChart::Hide() {
    if (m_bShow) OnFinish_Hide();
}

void UI_RadarChart::OnFinish_Hide() {
    RemoveChart();
    m_bShow = false;
}

void UI_RadarChart::OnClickMisc(const Ref<Node>& touchObj) {
    if (touchObj->Name() == "button_dugout_close") Hide();
}

void UI_RadarChart::Leave() {
    // The meshes keep their last shape here; with a maximum of 0, any later update draws all
    // points in the middle.
    m_nMaxLength = 0;
    m_lstPlayerStatus.clear();
    m_lstStrengthStatus.clear();
    m_lstOpponentStatus.clear();
}

void UI_RadarChart::RemoveChart() {
    // The tweens stop first, since one still running would overwrite the zero step below with its
    // own.
    Tween::Stop(m_PlayerMeshFilter);
    Tween::Stop(m_StrengthMeshFilter);
    Tween::Stop(m_OpponentMeshFilter);
    UpdatePlayer(0);
    UpdateOpponent(0);
}

void UI_RadarChart::ShowPlayerChartAnimation() {
    // Starts from nothing even if the chart is already shown, and ends a growth that is under way.
    RemoveChart();
    Tween::Value(m_PlayerMeshFilter, 0, 1, Bind(this, &UI_RadarChart::UpdatePlayer),
                 {.seconds = 0.5f,
                  .delay = 0.2f,
                  .onComplete = Bind(this, &UI_RadarChart::ShowOpponentChartAnimation)});
}

void UI_RadarChart::ShowOpponentChartAnimation() {
    Tween::Value(m_PlayerMeshFilter, 0, 1, Bind(this, &UI_RadarChart::UpdateOpponent),
                 {.seconds = 2});
}

void UI_RadarChart::UpdatePlayer(float fStep) {
    UpdateVertices(m_PlayerMeshFilter->OwnMesh(), m_lstPlayerStatus, fStep);
    // The ring gets the same step as the polygon, so its inner edge stays on the polygon's rim.
    // For values of 40 and 60 points, both edges are at 30 at step 0.3 and the ring has no width;
    // at step 0.5 it reaches from 40 to 50.
    UpdateVertices(m_StrengthMeshFilter->OwnMesh(), m_lstPlayerStatus, m_lstStrengthStatus, fStep);
}

void UI_RadarChart::UpdateOpponent(float fStep) {
    UpdateVertices(m_OpponentMeshFilter->OwnMesh(), m_lstOpponentStatus, fStep);
}

void UI_RadarChart::GetMesh(MeshRenderer& holder, const Status& values, float ChartStep) const {
    Mesh& mesh = holder.OwnMesh();
    mesh.Clear();
    UpdateVertices(mesh, values, ChartStep);
    std::vector<int> triangles;
    for (int axis = 0; axis < Axes; ++axis) {
        // Vertex 0 is the middle and 1 to 6 are the rim. The remainder closes the circle: axis 5
        // gives the triangle 0, 6, 1.
        triangles.insert(triangles.end(), {0, axis + 1, (axis + 1) % Axes + 1});
    }
    mesh.SetTriangles(triangles);
    mesh.ComputeNormals();
}

void UI_RadarChart::GetDonutsMesh(MeshRenderer& holder, const Status& inner, const Status& outer,
                                  float ChartStep) const {
    Mesh& mesh = holder.OwnMesh();
    mesh.Clear();
    UpdateVertices(mesh, inner, outer, ChartStep);
    std::vector<int> triangles;
    for (int axis = 0; axis < Axes; ++axis) {
        // Vertices 0 to 5 are the inner edge and 6 to 11 the outer one, so adding Axes leads
        // outwards on the same axis. After axis 5 comes 0 again, which joins 5 and 11 to 0 and 6.
        const int next = (axis + 1) % Axes;
        triangles.insert(triangles.end(),
                         {axis, next, axis + Axes, next, axis + Axes, next + Axes});
    }
    mesh.SetTriangles(triangles);
    mesh.ComputeNormals();
}

void UI_RadarChart::UpdateVertices(Mesh& mesh, const Status& values, float fStep) const {
    std::vector<Vec3> vertices{Vec3(0)};
    std::vector<Vec2> uvs{Vec2(0)};
    for (int axis = 0; axis < Axes; ++axis) {
        const Vec2 direction = Direction(axis);
        vertices.emplace_back(direction * Radius(values, axis, fStep), 0);
        // The texture coordinates use the direction without the radius, so they stay the same at
        // every step.
        uvs.push_back(direction);
    }
    mesh.SetVertices(vertices);
    mesh.SetUvs(uvs);
}

void UI_RadarChart::UpdateVertices(Mesh& mesh, const Status& inner, const Status& outer,
                                   float fStep) const {
    std::vector<Vec3> vertices;
    std::vector<Vec2> uvs;
    for (const Status* values : {&inner, &outer}) {
        for (int axis = 0; axis < Axes; ++axis) {
            const Vec2 direction = Direction(axis);
            vertices.emplace_back(direction * Radius(*values, axis, fStep), 0);
            uvs.push_back(direction);
        }
    }
    mesh.SetVertices(vertices);
    mesh.SetUvs(uvs);
}

/// All axes grow at one speed, and each stops at its own value.
float UI_RadarChart::Radius(const Status& values, int axis, float fStep) const {
    const auto index = static_cast<size_t>(axis);
    // An axis without a value counts as 0, so short or empty lists are allowed.
    const auto point = static_cast<float>(ChartPoint(index < values.size() ? values[index] : 0));
    // For 40 points, step 0.3 gives a radius of 30, and from step 0.4 on it stays at 40. A value
    // above the maximum ends at the edge, as the step goes no further than 1.
    return MAX_LENGTH * fStep > point ? MAX_POINT / MAX_LENGTH * point : MAX_POINT * fStep;
}

int UI_RadarChart::ChartPoint(int status) const {
    // Before Setup and after Leave there is no maximum to divide by.
    if (m_nMaxLength == 0) return 0;
    // The fraction is cut off: 50 of 120 gives 41.
    return static_cast<int>(MAX_LENGTH * static_cast<float>(status) /
                            static_cast<float>(m_nMaxLength));
}

}  // namespace game
