#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Whether a visit to the challenge world goes on: 0 yes, 1 not now. Giving it up can only be
/// chosen after a moment, so that nobody does it by mistake.
class EventWorldResumeDialog : public UtilUIDialogBase {
public:
    static constexpr int RETIRE = 2;

    void Show(CloseCallback closeCallback, bool autoScreenFade);

    void DoOpenCallback() override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_YesButton, m_NoButton, m_RetireButton)

private:
    Routine DelayRetireButtonActive();

    Need<Button> m_YesButton, m_NoButton, m_RetireButton;
};

}  // namespace game
