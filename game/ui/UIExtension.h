/*
 * Describes the looks of sprites and labels as assets, and declares the helpers that put them onto
 * widgets. Nothing ties a widget to its asset afterwards: SetUp must be called again to bring over
 * a changed value.
 */
#pragma once

#include <string>

#include "engine/core/Asset.h"
#include "engine/core/Fields.h"
#include "toolkit/Button.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace engine;

/// How a sprite looks, kept in a file.
class UISpriteParameter : public Asset {
public:
    // A new field needs its place here, a member below and a line in SetUp, or it won't reach the
    // sprite.
    FIELDS(m_Atlas, m_SpriteName, m_Depth, m_Height, m_Width, m_Color)

    Ref<toolkit::Atlas> m_Atlas;
    std::string m_SpriteName;
    int m_Depth = 0;
    int m_Height = 0;
    int m_Width = 0;
    Colour m_Color;
};

/// How a label looks, kept in a file.
class UILabelParameter : public Asset {
public:
    FIELDS(m_Size, m_IsGradient, m_Color, m_GradientTop, m_GradientBottom)

    int m_Size = toolkit::Label::UsualFontSize;
    // SetUp hands over both gradient colours even when this is false.
    bool m_IsGradient = false;
    Colour m_Color, m_GradientTop, m_GradientBottom;
};

// A holder for static functions; no object of it is needed.
struct UIExtension {
    static void ToggleButtonImage(toolkit::Button& button, const std::string& onName,
                                  const std::string& offName, bool isOn);
    static void SetUp(toolkit::SpriteView& sprite, const UISpriteParameter& parameter);
    static void SetUp(toolkit::Label& label, const UILabelParameter& parameter);
};

}  // namespace game
