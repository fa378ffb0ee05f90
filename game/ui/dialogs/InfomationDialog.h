#pragma once

#include "game/ui/dialogs/TextDialog.h"

namespace game {

/// The notice with one button. It lies above everything, also above the cover under which scenes
/// change: a scene's first request can fail there.
class InfomationDialog : public TextDialog {
public:
    void Show(const std::string& strTitle, const std::string& strComment,
              std::function<void(int)> closeCallback, bool bAutoScreenFade) override;
    void HideByForce() override;

    /// For who must know when this notice goes without an answer: it was hidden by force, or
    /// another one took its place. Called once at most, and not after the close callback. Set it
    /// after Show.
    void SetDropCallback(Action callback) { m_onDropped = std::move(callback); }

protected:
    void DoCloseCallback() override;

private:
    Action m_onDropped;
};

}  // namespace game
