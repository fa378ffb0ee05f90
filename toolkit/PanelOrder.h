#pragma once

#include <vector>

#include "engine/core/World.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class Panel;

/// All panels on show, from back to front.
class PanelOrder : public Service {
public:
    PanelOrder();
    ~PanelOrder() override;

    void Add(Panel& panel) { m_panels.push_back({0, 0, &panel}); }
    void Remove(Panel& panel);
    /// Gives each panel its place in the drawing order. Costs next to nothing when nothing changed.
    void Update();

    std::vector<Panel*> BackToFront();

private:
    struct Entry {
        int sortingOrder, depth;
        Panel* panel;
    };

    std::vector<Entry> m_panels;
    int m_listener;
};

}  // namespace toolkit
