#pragma once

#include "toolkit/Label.h"

namespace toolkit {

/// Keeps the parts of a dialog's frame together when it gets another height:
///     <node copy="ui/Dialog" name="LevelUpDialog" height="652">
/// It also grows as far as its text needs, so that no text shrinks before the dialog fills the
/// screen. Then what stands above the text moves up, what stands below it down, and a plate behind
/// it grows, too.
class DialogFrame : public Component {
public:
    void OnWake() override;
    void OnLate() override;  // the text may be another one

    /// Without what the text needs beyond its place.
    void SetHeight(int units);

    FIELDS(height, frame, shadow, top, bottom, message)

    int height = 0;  // of the frame; 0: as it is
    Need<Widget> frame;
    Need<Widget> shadow;     // grows as the frame does
    Need<Node> top, bottom;  // its edges, with all that hangs on them
    Ref<Label> message;      // its text; counts if it would shrink

private:
    void MakeRoom(int units);
    void Grow(int units);

    std::string m_fitted;  // the text for which there is room
    int m_room = 0;        // what that text has got beyond its place
};

}  // namespace toolkit
