#pragma once

#include "engine/core/Component.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class Panel;

/// What widgets, groups and panels have in common: an alpha that counts for everything below them,
/// also while the component is switched off.
class PanelPart : public Component {
public:
    void OnWake() override;
    void OnEnable() override;
    void OnReplanted() override;
    void OnDestroy() override;

    /// Its own, for all below it; 0 to 1, what lies outside counts as the nearer end.
    virtual float Alpha() const = 0;
    virtual void SetAlpha(float alpha) = 0;

    /// The panel that it belongs to: the nearest one above; for a panel the one around it. May be
    /// none.
    Ref<Panel> OuterPanel() const;
    /// What is left of it under everything above, panels included.
    float FinalAlpha() const;

protected:
    /// From the outside to the inside, where several stand on one node.
    enum class Rank { Panel, Group, Widget };
    virtual Rank PartRank() const = 0;

    /// The same as FinalAlpha, but without the panel's and what is above it.
    float AlphaInPanel() const;
    void AlphaChanged() const;

    /// Parts above are new: find them again.
    virtual void Relink();

private:
    PanelPart* Above() const { return m_linked ? m_above.Get() : FindAbove(); }
    PanelPart* FindAbove() const;
    static void RelinkBelow(const Node& node);

    Ref<PanelPart> m_above;
    bool m_linked = false;
    bool m_gone = false;
};

}  // namespace toolkit
