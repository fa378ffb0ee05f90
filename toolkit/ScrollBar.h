#pragma once

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class ScrollView;
class Widget;

/// Shows where a scroll view stands, and moves it when it is set. On the node of the track.
class ScrollBar : public Component {
public:
    /// 0 is the start of the content, 1 its end.
    float Value() const { return m_value; }
    void SetValue(float value);

    /// Moves along the track, and is as long as the window's share of the content.
    Ref<Widget> thumb;
    bool hideIfAllShows = true;

    FIELDS(thumb, hideIfAllShows)

private:
    friend class ScrollView;

    void SetView(ScrollView* view);
    void Show(ScrollView& view, float value, float share);

    Ref<ScrollView> m_view;
    float m_value = 0;
};

}  // namespace toolkit
