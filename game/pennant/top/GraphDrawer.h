#pragma once

#include <array>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/pennant/top/GraphData.h"
#include "game/ui/tutorials/RuleParameter.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A line across the graph, with a tick at its start and a title.
class GraphRule : public Component {
public:
    void Setup(const RuleParameter& parameter);

    FIELDS(m_RulePoint, m_RuleLine, m_Title)

    Need<toolkit::SpriteView> m_RulePoint, m_RuleLine;
    Need<toolkit::Label> m_Title;
};

/// A point, and the line from it to the next one.
class GraphPoint : public Component {
public:
    void DrawLine(const Node& next) const;

    FIELDS(m_Point, m_Line)

    Need<toolkit::PictureView> m_Point;
    Need<toolkit::SpriteView> m_Line;  // its left end lies on the point
};

/// Draws the race points. Points and rules are made once and used again.
class GraphDrawer : public Component {
public:
    void Init();
    /// The scale only; the graph shows with Play.
    void Show(const PennantData& data, GraphMode mode);
    void Play();  // uncovers the graph from left to right
    void CreateGraph(const GraphData& data);
    void SwitchDisplayGraph(bool onOff);

    FIELDS(m_ZeroPosition, m_GraphPointParent, m_VerticalRuleParent, m_HorizontalRuleParent,
           m_GraphPoint, m_VerticalRule, m_HorizontalRule, m_GraphHeight, m_GraphWidth,
           m_VerticalKindToStyle, m_HorizontalKindToStyle, m_GraphAnimation,
           m_HorizontalRuleSetting, m_VerticalRuleSetting, m_AttentionLabel)

private:
    template <class Part>
    Part& Take(const Ref<Node>& parent, const Ref<Node>& original, size_t index, Vec2 place);
    void CreateHorizontalRules(const GraphData& data);
    void CreateVerticalRules(const GraphData& data);
    void CreatePoint(const GraphData& data);
    void DrawLine();
    void Rewind();
    float VerticalRuleInterval() const;

    Need<Node> m_ZeroPosition;  // the lower left corner of the plot
    Need<Node> m_GraphPointParent, m_VerticalRuleParent, m_HorizontalRuleParent;
    Need<Node> m_GraphPoint, m_VerticalRule, m_HorizontalRule;  // to be copied
    float m_GraphHeight = 0, m_GraphWidth = 0;
    std::vector<Ref<RuleParameter>> m_VerticalKindToStyle, m_HorizontalKindToStyle;
    Need<ClipPlayer> m_GraphAnimation;
    GraphData::HorizontalRuleSetting m_HorizontalRuleSetting;
    GraphData::VerticalRuleSetting m_VerticalRuleSetting;
    Need<toolkit::Label> m_AttentionLabel;             // in place of a graph
    std::array<Ref<Texture>, 3> m_PointKindToTexture;  // at home twice, as visitor
};

}  // namespace game
