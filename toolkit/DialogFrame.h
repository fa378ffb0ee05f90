#pragma once

#include "toolkit/Widget.h"

namespace toolkit {

/// Keeps the parts of a dialog's frame together when it gets another height:
///     <node copy="ui/Dialog" name="LevelUpDialog" height="652">
class DialogFrame : public Component {
public:
    void OnWake() override;

    void SetHeight(int units);

    FIELDS(height, frame, shadow, top, bottom)

    int height = 0;  // of the frame; 0: as it is
    Need<Widget> frame;
    Need<Widget> shadow;     // grows as the frame does
    Need<Node> top, bottom;  // its edges, with all that hangs on them
};

}  // namespace toolkit
