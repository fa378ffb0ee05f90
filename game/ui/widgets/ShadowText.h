#pragma once

#include "engine/text/Text3D.h"
#include "game/Game.h"

namespace game {

/// A drop shadow for a 3D text: a black copy of it, a little behind.
class ShadowText : public Component {
public:
    static constexpr float ShadowOffsetZ = 5.0f;
    static constexpr const char* ChildShadowName = "Shadow";

    bool HasShadow() const { return bool(Owner().Find(ChildShadowName)); }
    void MakeShadowIfNoShadow();
    void SetShadowPosition();
    /// Of the text and its shadow.
    void SetText(const std::string& text);

    FIELDS(m_ShadowOffsetX, m_ShadowOffsetY)

private:
    float m_ShadowOffsetX = 2;  // to the right
    float m_ShadowOffsetY = 2;  // downwards
};

}  // namespace game
