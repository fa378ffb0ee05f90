/*
 * Links each part to the nearest part above it and multiplies alphas along that chain. Parts find
 * their link when enabled or replanted; when one wakes or is destroyed, those below it look again.
 * Until a part is linked, each question walks up the tree afresh.
 */
#include "toolkit/PanelPart.h"

#include "toolkit/Panel.h"

namespace toolkit {

void PanelPart::OnWake() {
    RelinkBelow(Owner());
}

void PanelPart::OnEnable() {
    Relink();
}

void PanelPart::OnReplanted() {
    if (Running()) Relink();
}

void PanelPart::OnDestroy() {
    // Must come before the relinking: FindAbove skips parts that are gone, so those below find the
    // next one up.
    m_gone = true;
    if (Owner().ActiveInTree()) RelinkBelow(Owner());  // only the component goes
}

void PanelPart::Relink() {
    m_above = FindAbove();
    m_linked = true;
}

PanelPart* PanelPart::FindAbove() const {
    for (Ref<Node> node = &Owner(); node; node = node->Parent()) {
        PanelPart* found = nullptr;
        node->ForComponents([&](Component& component) {
            auto* part = dynamic_cast<PanelPart*>(&component);
            if (!part || part->m_gone) return;
            // On its own node only outer ranks count. A widget beside a group and a panel finds
            // the group; the panel there looks on from the parent.
            if (node.Get() == &Owner() && part->PartRank() >= PartRank()) return;
            if (!found || part->PartRank() > found->PartRank()) found = part;
        });
        if (found) return found;
    }
    return nullptr;
}

/// While a tree wakes, from top to bottom, this ends at the first parts: they link themselves.
void PanelPart::RelinkBelow(const Node& node) {
    auto visit = [](auto& self, const Node& node, bool top) -> void {
        bool parts = false, running = false;
        node.ForComponents([&](Component& component) {
            auto* part = dynamic_cast<PanelPart*>(&component);
            if (!part) return;
            parts = true;
            if (!part->Running()) return;
            running = true;
            part->Relink();
        });
        // Nodes without parts are passed through. Where no part is running the way ends, as
        // OnEnable links those later.
        if (top || running || !parts) {
            node.ForChildren([&](const Node& child) {
                if (child.ActiveInTree()) self(self, child, false);
            });
        }
    };
    visit(visit, node, true);
}

Ref<Panel> PanelPart::OuterPanel() const {
    PanelPart* part = Above();
    while (part && part->PartRank() != Rank::Panel) part = part->Above();
    // The loop ends at a panel or at null, and the cast keeps null.
    return static_cast<Panel*>(part);
}

float PanelPart::FinalAlpha() const {
    float alpha = AlphaInPanel();
    const Ref<Panel> panel = OuterPanel();
    // Goes on through nested panels: 0.5 in a panel of 0.8 with nothing around it gives 0.4.
    return panel ? alpha * panel->FinalAlpha() : alpha;
}

float PanelPart::AlphaInPanel() const {
    float alpha = glm::clamp(Alpha(), 0.0f, 1.0f);
    for (const PanelPart* part = Above(); part && part->PartRank() != Rank::Panel;
         part = part->Above()) {
        alpha *= glm::clamp(part->Alpha(), 0.0f, 1.0f);
    }
    return alpha;
}

void PanelPart::AlphaChanged() const {
    if (const Ref<Panel> panel = OuterPanel()) panel->NoteAlpha();
}

}  // namespace toolkit
