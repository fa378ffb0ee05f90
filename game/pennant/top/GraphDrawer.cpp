/*
 * Turns pennant data into a graph of race points built from reusable nodes. Show asks GraphData
 * for points and rules, swaps the graph with the notice, and lays the nodes out through
 * CreateGraph; Rewind then holds the animation at time 0 until Play. Init has to run before Show,
 * or the points get no textures. Points and rules alike go through Take, and the joining lines
 * come last because they read the finished positions.
 */
#include "game/pennant/top/GraphDrawer.h"

#include <cmath>

#include "game/resources/AssetBundleManager.h"
#include "game/ui/UIExtension.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(GraphRule)
COMPONENT(GraphPoint)
COMPONENT(GraphDrawer)

void GraphRule::Setup(const RuleParameter& parameter) {
    // A part that the style leaves null keeps the look it already has.
    if (parameter.m_RulePoint) UIExtension::SetUp(*m_RulePoint, *parameter.m_RulePoint);
    if (parameter.m_RuleLine) UIExtension::SetUp(*m_RuleLine, *parameter.m_RuleLine);
    if (parameter.m_Title) UIExtension::SetUp(*m_Title, *parameter.m_Title);
}

void GraphPoint::DrawLine(const Node& next) const {
    // Both positions are local, so the two points must share a parent. A way of (30, 40) gives a
    // width of 50 and a turn of about 53 degrees.
    const Vec3 way = next.LocalPosition() - Owner().LocalPosition();
    m_Line->SetWidth(static_cast<int>(std::lround(std::hypot(way.x, way.y))));
    m_Line->Owner().SetLocalEuler({0, 0, glm::degrees(std::atan2(way.y, way.x))});
}

namespace {

void Style(GraphRule& rule, const std::vector<Ref<RuleParameter>>& styles, int kind) {
    const auto place = static_cast<size_t>(kind);  // a negative one is a large one
    if (place < styles.size() && styles[place]) rule.Setup(*styles[place]);
}

}  // namespace

void GraphDrawer::Init() {
    if (m_PointKindToTexture[0]) return;
    const auto load = [](const char* name) {
        return AssetBundleManager::order()->Load<Texture>(AssetBundleId::PENNANT2016, name);
    };
    m_PointKindToTexture = {load("point_home"), load("point_home"), load("point_visitor")};
}

void GraphDrawer::Show(const PennantData& data, GraphMode mode) {
    const auto graph =
        GraphData::GenerateGraphData(data, mode, m_VerticalRuleSetting, m_HorizontalRuleSetting);
    // A single point or a closed pennant brings up the notice instead.
    const bool canShow = graph.m_RacePointList.size() > 1 && data.pennant.isOpen;
    SwitchDisplayGraph(canShow);
    if (canShow) CreateGraph(graph);
    Rewind();
}

void GraphDrawer::Play() {
    m_GraphAnimation->Play();
}

void GraphDrawer::Rewind() {
    m_GraphAnimation->Stop();
    for (auto& reveal : m_GraphAnimation->States()) {
        reveal.time = 0;
        m_GraphAnimation->Sample(reveal.Name());
    }
}

void GraphDrawer::SwitchDisplayGraph(bool onOff) {
    m_AttentionLabel->Owner().SetActive(!onOff);
    m_GraphPointParent->SetActive(onOff);
    m_VerticalRuleParent->SetActive(onOff);
    m_HorizontalRuleParent->SetActive(onOff);
}

void GraphDrawer::CreateGraph(const GraphData& data) {
    // Old parts are switched off and kept. Take switches on as many as are needed: after 10
    // points, a graph of 6 leaves 4 off.
    for (const auto& parent : {m_GraphPointParent, m_VerticalRuleParent, m_HorizontalRuleParent}) {
        for (const auto& child : parent->Children()) child->SetActive(false);
    }
    CreateHorizontalRules(data);
    CreateVerticalRules(data);
    CreatePoint(data);
    DrawLine();
}

float GraphDrawer::VerticalRuleInterval() const {
    // Rules enclose one gap fewer than their number: a width of 600 and 7 rules give 100. The
    // setting must allow at least 2.
    return m_GraphWidth / static_cast<float>(m_VerticalRuleSetting.m_MaxNum - 1);
}

template <class Part>
Part& GraphDrawer::Take(const Ref<Node>& parent, const Ref<Node>& original, size_t index,
                        Vec2 place) {
    const int number = static_cast<int>(index);
    // Callers count up from 0, so a child missing here is the next one to add.
    Ref<Node> part = parent->Child(number);
    if (!part) part = &AddChild(parent, original);
    // Starting again from the zero point wipes the place a reused part had; the offset is then in
    // the parent's local units.
    part->SetPosition(m_ZeroPosition->Position());
    part->SetLocalPosition(part->LocalPosition() + Vec3(place, 0));
    part->SetActive(true);
    return *part->Get<Part>();
}

void GraphDrawer::CreateHorizontalRules(const GraphData& data) {
    for (size_t i = 0; i < data.m_HorizontalRuleDatas.size(); ++i) {
        const auto& rule = data.m_HorizontalRuleDatas[i];
        auto& shown = Take<GraphRule>(m_HorizontalRuleParent, m_HorizontalRule, i,
                                      {0, rule.m_Height * m_GraphHeight});
        Style(shown, m_HorizontalKindToStyle, rule.m_Kind);
        shown.m_Title->SetText(rule.m_Title);
        // The first rule has no tick, nor has any rule of a kind other than 0.
        shown.m_RulePoint->SetEnabled(i > 0 && rule.m_Kind == 0);
    }
}

void GraphDrawer::CreateVerticalRules(const GraphData& data) {
    for (size_t i = 0; i < data.m_VerticalRuleDatas.size(); ++i) {
        const auto& rule = data.m_VerticalRuleDatas[i];
        auto& shown = Take<GraphRule>(m_VerticalRuleParent, m_VerticalRule, i,
                                      {static_cast<float>(i) * VerticalRuleInterval(), 0});
        Style(shown, m_VerticalKindToStyle, rule.m_Kind);
        shown.m_Title->SetText(rule.m_Title);
    }
}

void GraphDrawer::CreatePoint(const GraphData& data) {
    for (size_t i = 0; i < data.m_PointDatas.size(); ++i) {
        const auto& point = data.m_PointDatas[i];
        auto& shown =
            Take<GraphPoint>(m_GraphPointParent, m_GraphPoint, i,
                             {point.m_Width * m_GraphWidth, point.m_Height * m_GraphHeight});
        // Other kinds take entry 1, so the index stays inside the array.
        const bool isKnown = point.m_Kind >= 0 && point.m_Kind < 3;
        shown.m_Point->SetTexture(m_PointKindToTexture[isKnown ? point.m_Kind : 1]);
    }
}

/// Between neighbours.
void GraphDrawer::DrawLine() {
    const auto points = m_GraphPointParent->Children();
    for (size_t i = 0; i < points.size(); ++i) {
        const GraphPoint& point = *points[i]->Get<GraphPoint>();
        // Active points form a run from the front, so the last of them finds no active neighbour
        // and hides its line.
        const bool hasNext = i + 1 < points.size() && points[i + 1]->Active();
        point.m_Line->Owner().SetActive(hasNext);
        if (hasNext) point.DrawLine(*points[i + 1]);
    }
}

}  // namespace game
