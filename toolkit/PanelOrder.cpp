/*
 * Keeps the listed panels sorted from back to front and hands out draw queues in that order.
 * Update runs in the Effects phase and again whenever BackToFront is asked, so callers in other
 * phases get a current order too. When a font is rebuilt, the listed panels rebuild with it.
 */
#include "toolkit/PanelOrder.h"

#include <algorithm>
#include <tuple>

#include "engine/text/Font.h"
#include "toolkit/Panel.h"

namespace toolkit {

PanelOrder::PanelOrder() {
    World::At(Phase::Effects, [this] { Update(); });
    // Glyphs have moved within the pages.
    m_listener = Font::ListenForRebuilds([this](Font&) {
        for (const Entry& entry : m_panels) entry.panel->Rebuild();
    });
}

PanelOrder::~PanelOrder() {
    Font::StopListening(m_listener);
}

void PanelOrder::Remove(Panel& panel) {
    std::erase_if(m_panels, [&](const Entry& entry) { return entry.panel == &panel; });
}

void PanelOrder::Update() {
    bool changed = false;
    for (Entry& entry : m_panels) {
        const Panel& panel = *entry.panel;
        // Add stores 0, 0, which may equal a new panel's own values; a queue of 0 forces the sort
        // then.
        changed |= entry.sortingOrder != panel.sortingOrder || entry.depth != panel.depth ||
                   panel.m_queue == 0;
        entry.sortingOrder = panel.sortingOrder;
        entry.depth = panel.depth;
    }
    if (!changed) return;
    // The id settles ties, whatever the order of adding.
    std::ranges::stable_sort(m_panels, [](const Entry& a, const Entry& b) {
        return std::tuple(a.sortingOrder, a.depth, a.panel->Id()) <
               std::tuple(b.sortingOrder, b.depth, b.panel->Id());
    });
    int queue = Queue::Interface;
    for (const Entry& entry : m_panels) {
        entry.panel->m_queue = queue;
        // Once the last queue is reached, the remaining panels share it.
        queue = std::min(queue + 1, Queue::LastInterface);
    }
}

std::vector<Panel*> PanelOrder::BackToFront() {
    Update();
    std::vector<Panel*> panels;
    for (const Entry& entry : m_panels) panels.push_back(entry.panel);
    return panels;
}

}  // namespace toolkit
