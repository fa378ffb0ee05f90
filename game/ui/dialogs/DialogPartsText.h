#pragma once

#include <string>

#include "game/Game.h"

namespace game {

/// One part of a dialog that stacks its parts by their heights.
class IDialogParts {
public:
    virtual ~IDialogParts() = default;
    virtual float Height() const = 0;
    virtual float MarginTop() const = 0;
    virtual float MarginBottom() const = 0;
    virtual Ref<Node> PartsObject() const = 0;
};

/// A text, with line breaks where it gets too long.
class DialogPartsText : public Component, public IDialogParts {
public:
    void SetText(const std::string& message);

    /// Follows from the number of line breaks: 0 for one line.
    float Height() const override { return m_Height; }
    void SetHeight(float height) { m_Height = height; }
    float MarginTop() const override { return m_MarginTop; }
    float MarginBottom() const override { return m_MarginBottom; }
    Ref<Node> PartsObject() const override { return &Owner(); }

    FIELDS(m_MarginTop, m_MarginBottom, insertLineBreak)

private:
    float m_Height = 0;
    float m_MarginTop = 0;
    float m_MarginBottom = 0;
    int insertLineBreak = 16;  // see AutoBreakText
};

}  // namespace game
