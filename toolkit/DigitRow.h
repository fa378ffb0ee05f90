#pragma once

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "engine/text/TextLayout.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

/// Sets the widgets on its children side by side, each as wide as it is: digits, icons and text in
/// one line. Inactive ones take no place.
class DigitRow : public Component {
public:
    void OnEnable() override { LayoutNextUpdate(); }
    void OnLate() override;

    float spacing = 0;
    TextAlign align = TextAlign::Left;  // the end, or the middle, that lies on the node

    FIELDS(spacing, align)

    void LayoutNextUpdate() { m_waits = true; }
    void Layout();

private:
    bool m_waits = false;
};

}  // namespace toolkit
