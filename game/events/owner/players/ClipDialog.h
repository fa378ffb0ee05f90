#pragma once

#include "game/ui/UtilUIDialogBase.h"

namespace game::Management {

/// Base of dialogs that come and go by clips, ending in "In" and "Out", instead of sliding.
class ClipDialog : public UtilUIDialogBase {
public:
    void PlayInAnimation(Action callback) override;
    void PlayOutAnimation(Action callback) override;

protected:
    Answer<int> Open();  // the choice
    void Close(int choice);
};

}  // namespace game::Management
