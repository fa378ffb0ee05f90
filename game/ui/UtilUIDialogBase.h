#pragma once

#include <any>
#include <deque>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <typeindex>

#include "engine/motion/Tween.h"
#include "game/app/Hold.h"
#include "game/ui/UtilUIBase.h"

namespace toolkit {
class Widget;
}

namespace game {

/// Base of every dialog. It stands active in its scene file, registers itself by its class when it
/// wakes, and hides. GUIOverlayManager finds it by that class; showing it slides it in over a dim
/// screen, closing it slides it out and then reports the choice.
///
/// A subclass's Show sets the callback and its texts, then calls PlayInAnimation; its click
/// handlers set m_nSelectNo, then call PlayOutAnimation.
class UtilUIDialogBase : public UtilUIBase {
public:
    static constexpr int NONE = -1, YES = 0, NO = 1;  // choices
    static constexpr float BackScreenSeconds = 0.3f;
    using CloseCallback = std::function<void(int)>;
    using DisplayData = std::map<std::string, std::any>;  // each dialog knows its own keys

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    void SetCloseCallback(CloseCallback callback) { m_cCloseCallback = std::move(callback); }

    void PlayInAnimation(Action callback) override;
    void PlayOutAnimation(Action callback) override;
    virtual void DoOpenCallback();
    /// For subclasses that leave by a clip of their own: call it at the clip's end.
    void OutAnimationEnd();
    virtual void DoCloseCallback();
    /// Whether this dialog keeps fingers off what lies below. It ends at the latest when the dialog
    /// is hidden or goes with its scene; what others hold stays.
    virtual void SetActiveBlockTouch(bool active);
    bool HoldsTouches() const { return m_touches.has_value(); }
    /// The same for the dim screen.
    void SetBackScreen(bool active, float seconds = BackScreenSeconds);
    /// Whether it interrupts other dialogs: they are dim, too, until it closes.
    virtual bool IsQuestion() const { return false; }
    /// Hides at once and drops the close callback: the view closes. What the player needs back
    /// then, such as time that was stopped, is a Hold in that callback.
    virtual void HideByForce();
    /// Shows the dialog as one of a queue. Throws unless the class overrides it.
    virtual void FuncForShowInSeaquece(const DisplayData& data, CloseCallback closeCallback);

    bool bAutoScreenFade() const { return m_bAutoScreenFade; }
    /// From the start of the opening until it is hidden again.
    bool bAcicve() const { return Owner().Active(); }

    void ResizeDialogAndAdjust(Node& basePosition, Widget& frame, int height);

    FIELDS(TopEdge, BottomEdge, RightEdge, m_bAutoScreenFade)

protected:
    CloseCallback m_cCloseCallback;
    Action m_cOpenCallback;
    int m_nSelectNo = 0;
    float TopEdge = 1500;
    float BottomEdge = -1500;
    float RightEdge = 1500;  // where the dialog stands outside the screen
    bool m_bAutoScreenFade = true;

private:
    /// What a closing dialog has still to report. A new question may overwrite the callback before.
    struct Report {
        CloseCallback callback;
        int number;
    };

    void Slide(float x, Action onComplete);
    void ReportOldAnswer();
    Routine CloseAfterFrame();

    std::optional<Report> m_closing;
    std::optional<Hold> m_touches, m_dimming;
};

struct DialogDisplayData {
    std::type_index DialogType;
    UtilUIDialogBase::DisplayData Data;
};

struct UtilDialog {
    /// Each dialog opens when the one before has closed; the callback runs after the last.
    static void ShowDialogInSequence(std::deque<DialogDisplayData> displayDatas,
                                     std::function<void()> callback);
};

}  // namespace game
