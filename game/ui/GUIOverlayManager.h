#pragma once

#include <array>
#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "engine/graphics/Camera.h"
#include "game/app/Hold.h"
#include "game/app/SingletonComponent.h"
#include "game/net/ConnectingUI.h"
#include "game/ui/PublicViewingPanel.h"
#include "game/ui/UtilUIDialogBase.h"
#include "game/ui/bars/FooterUI.h"
#include "game/ui/bars/HeaderUI.h"
#include "toolkit/Atlas.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"
#include "toolkit/TweenAlpha.h"
#include "toolkit/TweenScale.h"

namespace game {

/// What lies over all scenes: dialogs, found by their class; the dim screen and the touch blocker
/// below them; the covers under which scenes change.
class GUIOverlayManager : public SingletonComponent<GUIOverlayManager> {
public:
    INNER_ENUM(FADE_TYPE, BLACK = 0, WHITE = 1, SHUTTER = 2)
    static constexpr float DEFAULT_FADEOUT_DULATION = UtilUIDialogBase::BackScreenSeconds;
    using Action = std::function<void()>;

    void OnLate() override;

    // Dialogs

    /// The dialog of exactly that class. When no scene holds one, its template is copied: the file
    /// in content/resources that is named like the class and has it on its top node. The copy goes
    /// with the scene.
    template <class T>
    Ref<T> GetDialog() {
        return static_cast<T*>(GetDialog(typeid(T)).Get());
    }
    Ref<UtilUIDialogBase> GetDialog(std::type_index type);
    /// Only asks: none unless one has woken.
    template <class T>
    Ref<T> FindDialog() const {
        return static_cast<T*>(FindDialog(typeid(T)).Get());
    }
    Ref<UtilUIDialogBase> FindDialog(std::type_index type) const;
    void AddDialog(UtilUIDialogBase& cDialog);
    void RemoveDialog(std::type_index type) { m_dicDialog.erase(type); }
    void RemoveDialog(UtilUIDialogBase& cDialog);
    template <class T>
    void RemoveDialog() {
        RemoveDialog(typeid(T));
    }
    /// Puts it below a child of its parent that all dialogs there share, and that can be moved.
    static void HoldDialog(Node& dialog, Vec3 position);
    void ChangeLayer(Node& obj, int layer) { obj.SetLayerBelow(layer); }
    /// Whether one can be seen, from the start of its opening until it is hidden again.
    bool IsDialogOpen(const UtilUIDialogBase* exceptFor = nullptr) const;
    void DoDialogForceClose();
    static void DialogForceClose();

    /// Leaves nothing over the next scene: no dialog, live scores, bars, dim screen or blocked
    /// touch. Only the covers stay, under which it opens.
    static void Clear();

    // Touch blocker and back screen. Each is on while anybody holds it.

    /// No finger reaches anything below the dialogs.
    [[nodiscard]] Hold HoldTouches() { return m_touches.Take(); }
    /// Nor anything on the dialogs that are open now; only on those that open later, such as a
    /// notice.
    [[nodiscard]] Hold HoldAllTouches() { return HoldTouchesFor(nullptr); }
    /// For a dialog that opens: the same, but it can be touched itself.
    [[nodiscard]] Hold HoldTouchesFor(Ref<UtilUIDialogBase> dialog);
    bool IsActiveBlockTouch() const;
    /// The screen below the dialogs is dim. The seconds are those of the next fades in and out.
    [[nodiscard]] Hold HoldBackScreen(float seconds = DEFAULT_FADEOUT_DULATION);
    void SetBackScreenColor(Colour colour);
    void SetBackScreenDefaultColor() { SetBackScreenColor(m_cBackScreenDefaultColor); }
    bool IsBackfadeActive() const;

    /// Puts the blocker below the uppermost dialog that can be touched, the back screen below the
    /// uppermost question: over the dialogs behind it. The connecting sign makes way for that.
    void PlaceBelowDialogs();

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
    /// See OverlayCalls.
    Hold HoldConnecting() { return m_signs.Take(); }

    const Need<HeaderUI>& GetHeaderUI() const { return m_HeaderUI; }
    const Need<FooterUI>& GetFooterUI() const { return m_FooterUI; }

    bool IsAnniversary() const { return m_bAnniversary; }
    void SetIsAnniversary(bool anniversary) { m_bAnniversary = anniversary; }

    // Textures from the bundles. They take memory from Set to Release.

    void SetTexture();
    void ReleaseTexture();  // with that of the live scores
    void ReleasePublicViewingTexture();
    void SetCardTexture();
    void ReleaseCardTexture();
    void SetCardViewerTexture();  // with those of the cards
    void ReleaseCardViewerTexture();
    /// Into UtilSystem::s_TeamLogo.
    void SetTeamLogoTexture();
    void LoadTex(int index, const std::string& texname);
    /// Makes a widget cover the whole screen without changing its shape.
    void FitTexture(const Ref<PictureView>& texture) const;

    // Live scores, over any screen. Touches are blocked while the data is fetched.

    void ShowPublicViewingTop() { StartRoutine(FetchAndShow(m_PublicViewingTopUI)); }
    void ShowPublicViewingGame(int64_t gameId) {
        StartRoutine(FetchAndShow(m_PublicViewingDetailUI, gameId));
    }
    void ShowPublicViewingGameFromNotice(int64_t gameId);
    void ShowPublicViewingTeamRanking() {
        StartRoutine(FetchAndShow(m_PublicViewingTeamRankingUI));
    }
    bool IsShowPublicViewingGame(int64_t gameId) const;
    /// A live-score panel or any dialog is open. The banner with notices doesn't count.
    bool IsAnyViewing() const;
    /// Asks for notices, and shows them in the banner.
    Routine DBRequestPPVNotice();
    static void SetPPVNoticeEnabled(bool bEnabled);

    // Two quick taps on the shortcut open the live scores, if the player switched that on.

    static bool IsEnablePPVData();
    static void SaveEnablePPVData(bool bEnable);
    void OnClickShowPPVEvent();
    int GetPPVClickMillSeconds() const { return m_PublicViewingClickMilliseconds; }

    FIELDS(m_TouchCollider, m_BackScreen, m_FrontScreen, m_ShutterScreen, m_UIRoot, m_Connecting,
           m_OverlayCamera, m_AtlasCommon_2016, m_AtlasPublicViewing, m_AtlasCard, m_AtlasCard2019,
           m_AtlasCardVIewer, m_HeaderUI, m_FooterUI, m_PublicViewingTopUI, m_PublicViewingDetailUI,
           m_PublicViewingTeamRankingUI, m_PublicViewingNoticeUI, m_PublicViewingClickMilliseconds)
    METHODS(GUIOverlayManager, FrontFadeAnimCallback, OnClickShowPPVEvent)

protected:
    void Initialize() override;

private:
    void UpdateConnecting();
    /// The player can answer a question or close a notice: the game waits for him.
    bool IsAsking() const;
    void SetActiveBlockTouch(bool active);
    void SetBackScreen(bool bEnable, float duration);
    Routine CallAfterFrames(int frames, Action action);
    Routine FetchAndShow(Ref<PublicViewingPanel> panel, int64_t gameId = 0);
    /// The live scores without the banner.
    std::array<Ref<PublicViewingPanel>, 3> ViewingPanels() const;

    Need<Node> m_TouchCollider;
    Need<Node> m_BackScreen;
    Need<Node> m_FrontScreen;
    std::vector<Ref<Node>> m_ShutterScreen;
    Need<Node> m_UIRoot;
    Need<ConnectingUI> m_Connecting;
    Need<Camera> m_OverlayCamera;
    Need<Atlas> m_AtlasCommon_2016;
    Ref<Atlas> m_AtlasPublicViewing;
    Ref<Atlas> m_AtlasCard;
    Ref<Atlas> m_AtlasCard2019;
    Ref<Atlas> m_AtlasCardVIewer;
    Need<HeaderUI> m_HeaderUI;
    Need<FooterUI> m_FooterUI;
    Ref<PublicViewingPanel> m_PublicViewingTopUI;
    Ref<PublicViewingPanel> m_PublicViewingDetailUI;
    Ref<PublicViewingPanel> m_PublicViewingTeamRankingUI;
    Ref<PublicViewingPanel> m_PublicViewingNoticeUI;
    int m_PublicViewingClickMilliseconds = 200;  // between the two taps of a double tap

    Ref<TweenAlpha> m_cBackScreenTweenAlpha;
    Colour m_cBackScreenDefaultColor = Colour::Black;
    Ref<TweenAlpha> m_cFrontScreenTweenAlpha;
    Ref<TweenScale> m_cShutterScreenTweenScale;
    Ref<UiTween> m_cFadeTween;  // of the newest fade, once it runs
    Action m_cFrontCallback;
    FADE_TYPE m_eFadeType = FADE_TYPE::BLACK;
    bool m_bFadeIn = false;
    bool m_IsDuringFadeOut = false;
    bool m_bOnClickedInFrame = false;
    bool m_bAnniversary = false;
    std::optional<double> m_prevPPVClickTime;  // real time, in seconds
    RoutineHandle m_noticeFetch;
    bool m_bPPVNoticeEnabled = false;

    HoldCount m_touches{[this](bool on) { SetActiveBlockTouch(on); }};
    HoldCount m_dimming{[this](bool on) { SetBackScreen(on, m_backScreenSeconds); }};
    HoldCount m_signs{[this](bool) { UpdateConnecting(); }};
    float m_backScreenSeconds = DEFAULT_FADEOUT_DULATION;
    int m_clears = 0;  // what is fetched for one scene doesn't open over the next

    struct Place {
        int sortingOrder = 0, depth = 0;
        auto operator<=>(const Place&) const = default;
    };
    Ref<Panel> m_backScreenPanel, m_touchPanel;
    Place m_backScreenPlace, m_touchPlace;  // the lowest
    Place PlaceOfTouches() const;

    /// The dialogs that hold touches, in the order in which they opened; none stands for a hold on
    /// all before it.
    std::map<int, Ref<UtilUIDialogBase>> m_touchOrder;
    int m_lastTouchHold = 0;  // its number there

    std::unordered_map<std::type_index, Ref<UtilUIDialogBase>> m_dicDialog;
};

}  // namespace game
