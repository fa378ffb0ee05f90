#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/GroupAlpha.h"

namespace game::PlayersDictionary {

/// Base of the dialogs whose frame grows before its contents appear.
class FramedDialog : public UtilUIDialogBase {
public:
    void PlayInAnimation(Action AnimationEndCallback) override;
    void PlayOutAnimation(Action AnimationEndCallback) override;

    FIELDS_OF(UtilUIDialogBase, m_Anchor, m_ContentsPanel)

private:
    Need<Node> m_Anchor;
    Need<GroupAlpha> m_ContentsPanel;
};

}  // namespace game::PlayersDictionary
