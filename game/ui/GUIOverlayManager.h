#pragma once

#include <functional>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "engine/graphics/Camera.h"
#include "game/app/SingletonComponent.h"
#include "game/net/ConnectingUI.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/TweenAlpha.h"
#include "toolkit/TweenScale.h"

namespace game {

/// What lies over all scenes: dialogs, found by their class; the dim screen and the touch blocker
/// below them; the covers under which scenes change.
class GUIOverlayManager : public SingletonComponent<GUIOverlayManager> {
public:
    INNER_ENUM(FADE_TYPE, BLACK = 0, WHITE = 1, SHUTTER = 2)
    static constexpr float DEFAULT_FADEOUT_DULATION = 0.3f;
    using Action = std::function<void()>;

    void OnLate() override;

    // Dialogs

    /// None unless a dialog of exactly that class has woken.
    template <class T>
    Ref<T> GetDialog() const {
        return static_cast<T*>(GetDialog(typeid(T)).Get());
    }
    Ref<UtilUIDialogBase> GetDialog(std::type_index type) const;
    void AddDialog(UtilUIDialogBase& cDialog);
    void RemoveDialog(std::type_index type) { m_dicDialog.erase(type); }
    void RemoveDialog(UtilUIDialogBase& cDialog);
    template <class T>
    void RemoveDialog() {
        RemoveDialog(typeid(T));
    }
    void ChangeLayer(Node& obj, int layer) { obj.SetLayerBelow(layer); }
    void DoDialogForceClose();
    static void DialogForceClose();

    // Touch blocker and back screen

    void SetActiveBlockTouch(bool active);
    bool IsActiveBlockTouch() const;
    void SetBackScreen(bool bEnable, float duration);
    void SetBackScreenColor(Colour colour);
    void SetBackScreenDefaultColor() { SetBackScreenColor(m_cBackScreenDefaultColor); }
    bool IsBackfadeActive() const;

    // Front screen and shutter

    void FrontScreenFadeIn(FADE_TYPE type, Action callback);
    void FrontScreenFadeOut(Action callback);
    bool IsFrontFadeIn() const { return m_bFadeIn; }
    bool IsDuringFadeOut() const { return m_IsDuringFadeOut; }
    void SetFrontScreenColor(Colour colour);
    void SetFrontScreen(bool bEnable, Action callback);
    void SetShutterScreen(bool bEnable, Action callback);
    bool FrontFadeAnimPlaying() const;
    /// The end of the front screen's fade and of the first shutter leaf's.
    void FrontFadeAnimCallback();

    void DelayMethod(int delayFrameCount, Action action);

    // Whether a click was handled in this frame
    void EnableOnClickedInFrame() { m_bOnClickedInFrame = true; }
    bool GetOnClickedInFrame() const { return m_bOnClickedInFrame; }
    static void EasyEnableOnClickedInFrame();
    static bool EasyGetOnClickedInFrame();

    const Need<Node>& UIRoot() const { return m_UIRoot; }
    const Need<Camera>& OverlayCamera() const { return m_OverlayCamera; }

    const Need<ConnectingUI>& Connecting() const { return m_Connecting; }

    bool IsAnniversary() const { return m_bAnniversary; }
    void SetIsAnniversary(bool anniversary) { m_bAnniversary = anniversary; }

    FIELDS(m_TouchCollider, m_BackScreen, m_FrontScreen, m_ShutterScreen, m_UIRoot, m_Connecting,
           m_OverlayCamera)
    METHODS(GUIOverlayManager, FrontFadeAnimCallback)

protected:
    void Initialize() override;

private:
    Routine CallAfterFrames(int frames, Action action);

    Need<Node> m_TouchCollider;
    Need<Node> m_BackScreen;
    Need<Node> m_FrontScreen;
    std::vector<Ref<Node>> m_ShutterScreen;
    Need<Node> m_UIRoot;
    Need<ConnectingUI> m_Connecting;
    Need<Camera> m_OverlayCamera;

    Ref<TweenAlpha> m_cBackScreenTweenAlpha;
    Colour m_cBackScreenDefaultColor = Colour::Black;
    Ref<TweenAlpha> m_cFrontScreenTweenAlpha;
    Ref<TweenScale> m_cShutterScreenTweenScale;
    Action m_cFrontCallback;
    FADE_TYPE m_eFadeType = FADE_TYPE::BLACK;
    bool m_bFadeIn = false;
    bool m_IsDuringFadeOut = false;
    bool m_bOnClickedInFrame = false;
    bool m_bAnniversary = false;

    std::unordered_map<std::type_index, Ref<UtilUIDialogBase>> m_dicDialog;
};

}  // namespace game
