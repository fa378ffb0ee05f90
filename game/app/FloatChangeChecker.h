#pragma once

namespace game {

/// Tells a mesh that it must be built again only when a value changed.
struct FloatChangeChecker {
    bool WhetherValueChanged() const { return !(Value == m_PrevValue); }
    void Reflect() { m_PrevValue = Value; }

    float Value = 0;

private:
    float m_PrevValue = 0;
};

}  // namespace game
