#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/Game.h"
#include "toolkit/Button.h"
#include "toolkit/UiRoot.h"

namespace game {

using namespace toolkit;

/// Base of every screen and panel with buttons. Binds all buttons below its node, and tells a click
/// by the button's name: "Select03" is choice 3, then "Back", "OK" and "Close"; anything else is
/// told by its whole name. Clips are found by the end of their names.
class UtilUIBase : public Component {
public:
    using Action = std::function<void()>;

    void OnWake() override;

    /// Binds the buttons of a subtree that came later. Rows of a RowList are bound by themselves.
    void SetUIButton(Node& node);
    /// Of all buttons that call here.
    virtual void SetButtonEnable(bool bEnable);
    void OnClick(Ref<Node> obj);

    virtual void OnClickSelect(const Ref<Node>& obj, int nNum);
    virtual void OnClickBack(const Ref<Node>& obj);
    virtual void OnClickMisc(const Ref<Node>& obj);
    virtual void OnClickOK(const Ref<Node>& obj);
    virtual void OnClickClose(const Ref<Node>& obj);

    virtual void PlayInAnimation(Action callback);
    virtual void PlayOutAnimation(Action callback);

    void RegisterPlayingAnimation(const std::string& strAnimName);
    void StopAnimation(const std::string& strAnimName);
    /// Calls back after the clip's length in game time; at once when there is no such clip.
    void PlayAnimationByEndName(const std::string& strEndAnimName, Action callback);
    /// The same for a routine that waits.
    Answer<> PlayAnimationByEndName(const std::string& strEndAnimName);
    void SetAnimationTimeByEndName(const std::string& strEndAnimName, float fTime);
    void StopAnimationByEndName(const std::string& strEndAnimName);

    void DelayFrameAction(int nFrame, Action action);

    /// The nearest root, from the node itself upwards.
    static Ref<UiRoot> GetUIRoot(const Node& node) { return UiRoot::Of(node); }

    METHODS(UtilUIBase, OnClick)

protected:
    std::vector<Ref<Button>> m_listButton;  // may hold destroyed ones
    bool m_bButtonEnable = true;

private:
    void WarnNotOverridden(const char* handler) const;
    Routine CallAfterSeconds(float seconds, Action callback);
    Routine CallAfterFrames(int frames, Action action);
};

}  // namespace game
