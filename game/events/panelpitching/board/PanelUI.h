#pragma once

#include "game/events/panelpitching/StruckoutData.h"
#include "toolkit/SpriteView.h"

namespace game::Struckout {

/// How a panel looks to the pitcher on the mound: three sprites, one over the other.
struct PanelSelector {
    static std::string SelectPanelSpriteName(const PanelData& panel);
    static std::string SelectRibbonSpriteName(const PanelData& panel);
    static bool ShouldShowSpecialAttack(const PanelData& panel);

private:
    static bool IsHighlighted(const PanelData& panel);
};

/// A panel on the screen.
class PanelUI : public Component {
public:
    void SetUp(const PanelData& data);  // hides it when the place is empty
    void ChangeSize(int size);
    int Width() const { return m_Panel->Width(); }
    /// Puts it there, in that size, and lets it fly to where it belongs.
    void FlyFrom(Vec3 place, int size, float delay);
    static constexpr float FlightTime = 0.3f;  // seconds

    FIELDS(m_Panel, m_Ribbon, m_SpecialAttack)

protected:
    virtual void ChangeSizeAdditional(int) {}

private:
    void Raise(int depth);

    Need<SpriteView> m_Panel, m_Ribbon, m_SpecialAttack;
    int m_raised = 0;  // over where it lies
};

/// One of the nine places at which the player aims.
class PanelIndicator : public PanelUI {
public:
    void SetUp(const PanelData& data, int size, bool whetherShowAddtive);
    void ShowPanelFrame(bool isShown) { m_Frame->Owner().SetActive(isShown); }

    FIELDS_OF(PanelUI, m_Frame, m_Additive)

protected:
    void ChangeSizeAdditional(int size) override;

private:
    Need<SpriteView> m_Frame;     // it will break
    Need<SpriteView> m_Additive;  // it brings this pitcher more
};

}  // namespace game::Struckout
