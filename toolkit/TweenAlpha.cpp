/*
 * Fades through the panel part that the node has, a panel before any other.
 */
#include "toolkit/TweenAlpha.h"

#include "engine/core/World.h"
#include "toolkit/GroupAlpha.h"
#include "toolkit/Panel.h"

namespace toolkit {

COMPONENT(TweenAlpha)

namespace {

Ref<PanelPart> Faded(const Node& node) {
    if (const auto panel = node.Get<Panel>()) return panel;
    return node.Get<PanelPart>();
}

}  // namespace

float TweenAlpha::Now() const {
    const auto part = Faded(Owner());
    return part ? part->Alpha() : 1;
}

void TweenAlpha::Apply(float share) {
    auto part = Faded(Owner());
    // With nothing to fade yet the node gets a group; until then Now gives 1.
    if (!part) part = &Owner().Add<GroupAlpha>();
    part->SetAlpha(from + (to - from) * share);
}

}  // namespace toolkit
