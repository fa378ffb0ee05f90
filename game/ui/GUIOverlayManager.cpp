/*
 * Runs what lies over the screens: dialogs, the blocking of touches, the dimming, the connecting
 * sign and the fades that cover a change of scene. Dialogs are kept in m_dicDialog, one for each
 * class. Holds on touches and on the dimming decide, through PlaceBelowDialogs, where the blocker
 * and the dimmed screen lie among the dialogs. A fade keeps its kind, its direction and one
 * callback, which FrontFadeAnimCallback runs when the current tween has ended. Other code gets
 * here through the functions filled into OverlayCalls, which also work while there is no manager.
 */
#include "game/ui/GUIOverlayManager.h"

#include <algorithm>
#include <ranges>

#include "engine/core/SceneFile.h"
#include "engine/graphics/PictureDecoder.h"
#include "game/app/Debug.h"
#include "game/app/OverlayCalls.h"
#include "game/resources/AtlasTextures.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "toolkit/AddChild.h"
#include "toolkit/PictureView.h"
#include "toolkit/UiRoot.h"

namespace game {

COMPONENT(GUIOverlayManager)

namespace {

using FADE_TYPE = GUIOverlayManager::FADE_TYPE;

// Types without a case of their own, BLACK_FADE among them, give the black fade.
FADE_TYPE FadeTypeOf(ScreenAnimation::Type type) {
    switch (type) {
        case ScreenAnimation::Type::WHITE_FADE:
            return FADE_TYPE::WHITE;
        case ScreenAnimation::Type::BLACK_SHUTTER:
            return FADE_TYPE::SHUTTER;
        default:
            return FADE_TYPE::BLACK;
    }
}

void CallAtOnce(const std::function<void()>& callback) {
    if (callback) callback();
}

/// Once the pictures are decoded that the screen has asked for.
Routine CallWithPictures(std::function<void()> call) {
    // The call is a parameter by value, so the coroutine keeps it alive through the wait.
    co_await Until([] { return !PictureDecoder::IsBusy(); });
    call();
}

/// Several areas may have a dialog of one name, each in its own namespace.
Ref<Node> TemplateOf(const ClassInfo& dialog) {
    // The slash makes a whole file name match: "/FooDialog" fits "UI/FooDialog" but not
    // "UI/MyFooDialog". A class name without a dot is taken whole, since npos + 1 is 0.
    const std::string file = "/" + dialog.name.substr(dialog.name.rfind('.') + 1);
    for (const std::string& path : Resources::List(typeid(Template), "")) {
        if (!("/" + path).ends_with(file)) continue;
        const Ref<Node> root = Template::Load(path);
        const auto component = root ? root->Get<UtilUIDialogBase>() : nullptr;
        // The file name only narrows the search; the class of the component on the top node
        // decides.
        if (component && &component->Class() == &dialog) return root;
    }
    return nullptr;
}

/// It can be touched whoever waits: the next one waits for its end.
bool IsNotice(const UtilUIDialogBase& dialog) {
    return dynamic_cast<const InfomationDialog*>(&dialog);
}

// Without a manager nothing can cover the screen, so the fades call back at once and whoever waits
// for them goes on; the queries answer false.
FILL_CALLS(
    OverlayCalls::FrontScreenFadeIn =
        [](ScreenAnimation::Type type, OverlayCalls::Callback onCovered) {
            const auto& overlay = GUIOverlayManager::I();
            if (overlay)
                overlay->FrontScreenFadeIn(FadeTypeOf(type), std::move(onCovered));
            else
                CallAtOnce(onCovered);
        },
    OverlayCalls::FrontScreenFadeOut =
        [](OverlayCalls::Callback onUncovered) {
            const auto& overlay = GUIOverlayManager::I();
            if (overlay)
                overlay->FrontScreenFadeOut(std::move(onUncovered));
            else
                CallAtOnce(onUncovered);
        },
    OverlayCalls::IsFrontFadeIn =
        [] {
            const auto& overlay = GUIOverlayManager::I();
            return overlay && overlay->IsFrontFadeIn();
        },
    OverlayCalls::FrontFadeAnimPlaying =
        [] {
            const auto& overlay = GUIOverlayManager::I();
            return overlay && overlay->FrontFadeAnimPlaying();
        },
    OverlayCalls::IsSceneBusy =
        [] {
            const auto& overlay = GUIOverlayManager::I();
            return overlay && (overlay->IsAnyViewing() || overlay->IsActiveBlockTouch() ||
                               overlay->IsFrontFadeIn() || overlay->IsDuringFadeOut());
        },
    OverlayCalls::Clear = &GUIOverlayManager::Clear,
    OverlayCalls::HoldConnecting =
        [] {
            const auto& overlay = GUIOverlayManager::I();
            return overlay ? overlay->HoldConnecting() : Hold(nullptr);
        },
    OverlayCalls::SetIsAnniversary =
        [](bool anniversary) {
            const auto& overlay = GUIOverlayManager::I();
            if (overlay) overlay->SetIsAnniversary(anniversary);
        })

}  // namespace

void GUIOverlayManager::Initialize() {
    if (m_BackScreen) {
        m_cBackScreenTweenAlpha = m_BackScreen->Get<TweenAlpha>();
        if (const auto picture = m_BackScreen->Get<PictureView>()) {
            m_cBackScreenDefaultColor = picture->GetColour();
        }
        // The picture's own alpha may be that of a faded-out screen; the tween's end value is the
        // full strength of the dimming.
        if (m_cBackScreenTweenAlpha) m_cBackScreenDefaultColor.a = m_cBackScreenTweenAlpha->to;
    }
    if (m_BackScreen) m_backScreenPanel = m_BackScreen->GetAbove<Panel>();
    if (m_TouchCollider) m_touchPanel = m_TouchCollider->Get<Panel>();
    const auto placeOf = [](const Ref<Panel>& panel) {
        return panel ? Place{panel->sortingOrder, panel->depth} : Place{};
    };
    // These first places are the lower limit for both screens: PlaceBelowDialogs and
    // PlaceOfTouches take the maximum with them.
    m_backScreenPlace = placeOf(m_backScreenPanel);
    m_touchPlace = placeOf(m_touchPanel);
    if (m_FrontScreen) m_cFrontScreenTweenAlpha = m_FrontScreen->Get<TweenAlpha>();
    // The first leaf stands for the whole shutter: its tween tells when the fade has ended.
    if (!m_ShutterScreen.empty() && m_ShutterScreen[0]) {
        m_cShutterScreenTweenScale = m_ShutterScreen[0]->Get<TweenScale>();
    }
    if (m_HeaderUI) m_HeaderUI->Hide();
    if (m_FooterUI) m_FooterUI->Hide();
}

void GUIOverlayManager::OnLate() {
    m_bOnClickedInFrame = false;
    // While one fetch runs no second one starts, even if the notice stays due for many frames.
    if (!m_bPPVNoticeEnabled || m_noticeFetch.Running()) return;
    const bool isDue = m_PublicViewingNoticeUI && m_PublicViewingNoticeUI->IsDue();
    if (isDue) m_noticeFetch = StartRoutine(DBRequestPPVNotice());
}

// Gives the dialog of that class, and builds it from its template when there is none yet. Nothing
// here enters the copy into m_dicDialog, so the last lookup finds it only if AddDialog has run for
// it by then.
Ref<UtilUIDialogBase> GUIOverlayManager::GetDialog(std::type_index type) {
    if (const auto known = FindDialog(type)) return known;
    const ClassInfo& dialog = ClassInfo::Of(type);
    const Ref<Node> original = TemplateOf(dialog);
    if (!original) {
        Log::Error(
            "no scene holds a {0}, and no template in content/resources that is named like "
            "it has one on its top node",
            dialog.name);
        return nullptr;
    }
    Node& root = World::Create("Dialogs");
    root.Add<UiRoot>();
    AddChild(root, *original).SetName(original->Name());
    root.Add<BorrowedAtlases>().Fill();
    return FindDialog(type);
}

Ref<UtilUIDialogBase> GUIOverlayManager::FindDialog(std::type_index type) const {
    const auto found = m_dicDialog.find(type);
    return found == m_dicDialog.end() ? nullptr : found->second;
}

void GUIOverlayManager::AddDialog(UtilUIDialogBase& cDialog) {
    Node& node = cDialog.Owner();
    // typeid of the reference gives the dialog's own class, not the base, so that is the key. A
    // second dialog of the same class is destroyed with its node, and the first stays.
    if (FindDialog(typeid(cDialog))) {
        Debug::LogError("GUIOverlayManager.AddDialog() Same dialog !{}  [{}]", cDialog.Class().name,
                        node.Path().substr(1));
        World::Destroy(&node);
        return;
    }
    if (node.Parent() && node.Parent() != m_UIRoot) HoldDialog(node, Owner().Position());
    ChangeLayer(node, Owner().Layer());
    m_dicDialog[typeid(cDialog)] = &cDialog;
}

// Puts a dialog below a holder node next to its siblings. They share one holder: only the first to
// come creates and places it. The dialog keeps its local place, which now counts from the holder.
void GUIOverlayManager::HoldDialog(Node& dialog, Vec3 position) {
    const Ref<Node> parent = dialog.Parent();
    Ref<Node> holder = parent->Find("DialogParentPos");
    if (!holder) {
        holder = &parent->AddChild("DialogParentPos");
        holder->SetPosition(position);
    }
    dialog.SetParent(holder, Keep::LocalPlace);
}

void GUIOverlayManager::RemoveDialog(UtilUIDialogBase& cDialog) {
    // A rejected duplicate must not take the place of the one that was kept.
    if (FindDialog(typeid(cDialog)).Get() == &cDialog) RemoveDialog(typeid(cDialog));
}

// With exceptFor null no dialog is left out, as empty entries have already failed the first test.
bool GUIOverlayManager::IsDialogOpen(const UtilUIDialogBase* exceptFor) const {
    return std::ranges::any_of(m_dicDialog, [exceptFor](const auto& entry) {
        const Ref<UtilUIDialogBase>& dialog = entry.second;
        return dialog && dialog.Get() != exceptFor && dialog->Owner().ActiveInTree();
    });
}

void GUIOverlayManager::DoDialogForceClose() {
    // What waited for one of them may open the next.
    constexpr int rounds = 10;
    // The limit ends this even if dialogs keep opening one another.
    for (int i = 0; i < rounds && IsDialogOpen(); ++i) {
        // The loop runs over a copy, since closing a dialog may add or remove entries of
        // m_dicDialog, which would upset an iteration over the map itself.
        for (const auto& [type, dialog] : std::unordered_map(m_dicDialog)) {
            if (dialog && dialog->bAcicve()) dialog->HideByForce();
        }
    }
}

void GUIOverlayManager::DialogForceClose() {
    if (const auto& overlay = I()) overlay->DoDialogForceClose();
}

void GUIOverlayManager::Clear() {
    const auto& overlay = I();
    if (!overlay) return;
    // Counted up before the dialogs close, so that code which their closing runs already finds the
    // new number.
    ++overlay->m_clears;
    overlay->DoDialogForceClose();
    // The dialogs have closed by now, so holds taken by what ran at their closing are dropped as
    // well. A hold from HoldTouchesFor may still be let go later: erasing its number from the
    // emptied m_touchOrder does nothing.
    overlay->m_touches.Forget();
    overlay->m_touchOrder.clear();
    overlay->m_dimming.Forget();
    overlay->m_bPPVNoticeEnabled = false;
    for (const auto& panel : overlay->ViewingPanels()) {
        if (panel) panel->Owner().SetActive(false);
    }
    const auto& notices = overlay->m_PublicViewingNoticeUI;
    if (notices && notices->Owner().Active()) notices->Hide();
    if (overlay->m_HeaderUI) overlay->m_HeaderUI->Hide();
    if (overlay->m_FooterUI) overlay->m_FooterUI->Hide();
}

// The sign is shown while somebody holds it, but makes way for a dialog that asks the player
// something. Show and Hide run only when the state changes, so this can be called as often as
// needed.
void GUIOverlayManager::UpdateConnecting() {
    if (!m_Connecting) return;
    const bool isAwaited = m_signs.IsHeld() && !IsAsking();
    if (isAwaited == m_Connecting->Owner().Active()) return;
    if (isAwaited)
        m_Connecting->Show();
    else
        m_Connecting->Hide();
}

void GUIOverlayManager::SetActiveBlockTouch(bool active) {
    // The blocker is moved before it is switched on, so that it doesn't start above a dialog that
    // should stay open to touches.
    PlaceBelowDialogs();
    if (m_TouchCollider) m_TouchCollider->SetActive(active);
}

bool GUIOverlayManager::IsActiveBlockTouch() const {
    return m_TouchCollider && m_TouchCollider->ActiveInTree();
}

// Takes a hold on touches and notes its rank in time. The rising number orders m_touchOrder, so a
// walk in reverse meets the newest hold first. An empty dialog stands for a plain wait, which
// shuts off the dialogs that came before it.
Hold GUIOverlayManager::HoldTouchesFor(Ref<UtilUIDialogBase> dialog) {
    const int number = ++m_lastTouchHold;
    m_touchOrder[number] = std::move(dialog);
    // PlaceBelowDialogs leaves a screen without holds where it is, so the hold has to be taken
    // first.
    const Hold touches = HoldTouches();
    PlaceBelowDialogs();
    return Hold(Bind(this, [this, number, touches] {
        // The entry must go before the places are worked out anew, or the ended hold would still
        // count.
        m_touchOrder.erase(number);
        touches.LetGo();
        PlaceBelowDialogs();
    }));
}

// Tells whether a question is open to the player, going from the newest hold to the oldest. A wait
// shuts off the questions older than itself, except notices. So a question followed by a wait
// gives false, a wait followed by a question gives true, and so does a notice that asks, whenever
// the wait came.
bool GUIOverlayManager::IsAsking() const {
    bool isHeld = false;
    for (const auto& [number, dialog] : m_touchOrder | std::views::reverse) {
        if (!dialog)
            isHeld = true;
        else if (dialog->IsQuestion() && (!isHeld || IsNotice(*dialog)))
            return true;
    }
    return false;
}

// Finds the place of the touch blocker: just under the topmost dialog that can be touched, or,
// when there is none, just above those that a wait shuts off. Take a dialog with one panel at
// sorting order 5 and depth 10, above m_touchPlace: if its hold is the newest, the result is depth
// 9; if a plain wait came after it, depth 11.
GUIOverlayManager::Place GUIOverlayManager::PlaceOfTouches() const {
    Place over = m_touchPlace;
    std::optional<Place> below;  // what can be touched
    bool isHeld = false;
    for (const auto& [number, dialog] : m_touchOrder | std::views::reverse) {
        const auto panel = dialog ? dialog->Get<Panel>() : nullptr;
        if (!dialog) {
            isHeld = true;
        } else if (isHeld && !IsNotice(*dialog)) {
            // Inactive panels count too, so that a part of the dialog which appears during the
            // wait is already covered.
            for (const auto& part : dialog->Owner().GetAllBelow<Panel>(Include::Inactive)) {
                over = std::max(over, {part->sortingOrder, part->depth + 1});
            }
        } else if (panel) {
            // An empty optional is less than any value, so the first panel is taken and later ones
            // can only raise it. Depths 10 and 20 in one sorting order give 19, which leaves just
            // the upper dialog open.
            below = std::max(below, std::optional(Place{panel->sortingOrder, panel->depth - 1}));
        }
    }
    return std::max(m_touchPlace, below.value_or(over));
}

Hold GUIOverlayManager::HoldBackScreen(float seconds) {
    // All holders share this time, and the latest call replaces it. It is set before the hold is
    // taken, so that whatever the hold starts finds it.
    m_backScreenSeconds = seconds;
    return m_dimming.Take();
}

// Brings the dimming, the blocker and the sign in line with the dialogs and holds. The dimming
// goes just under the highest question that holds touches: with questions at depths 10 and 20 in
// one sorting order it lies at 19, so the lower one is dimmed too. Other dialogs don't move it.
void GUIOverlayManager::PlaceBelowDialogs() {
    Place belowQuestion = m_backScreenPlace;
    for (const auto& [type, dialog] : m_dicDialog) {
        const bool isAsking = dialog && dialog->HoldsTouches() && dialog->IsQuestion();
        const auto panel = isAsking ? dialog->Get<Panel>() : nullptr;
        if (!panel) continue;
        belowQuestion = std::max(belowQuestion, Place{panel->sortingOrder, panel->depth - 1});
    }
    const auto put = [](const Ref<Panel>& screen, Place place, const HoldCount& holds) {
        if (!screen || !holds.IsHeld()) return;  // it fades out where it is
        screen->sortingOrder = place.sortingOrder;
        screen->depth = place.depth;
    };
    put(m_backScreenPanel, belowQuestion, m_dimming);
    put(m_touchPanel, PlaceOfTouches(), m_touches);
    // Whether the sign may show depends on the same holds, so it is updated along with the places.
    UpdateConnecting();
}

void GUIOverlayManager::SetBackScreen(bool bEnable, float duration) {
    if (!m_cBackScreenTweenAlpha) return;
    PlaceBelowDialogs();
    m_cBackScreenTweenAlpha->seconds = duration;
    if (bEnable)
        m_cBackScreenTweenAlpha->Forward();
    else
        m_cBackScreenTweenAlpha->Backward();
}

void GUIOverlayManager::SetBackScreenColor(Colour colour) {
    const auto picture = m_BackScreen ? m_BackScreen->Get<PictureView>() : nullptr;
    if (!picture) return;
    // The new alpha becomes the strength that the tween fades to, while the picture keeps its
    // present alpha; so a change of colour doesn't make a running fade jump.
    if (m_cBackScreenTweenAlpha) m_cBackScreenTweenAlpha->to = colour.a;
    picture->SetColour(colour.WithAlpha(picture->Alpha()));
}

bool GUIOverlayManager::IsBackfadeActive() const {
    const auto picture = m_BackScreen ? m_BackScreen->Get<PictureView>() : nullptr;
    // Also true during the fade out, until the alpha has come down to 0.
    return picture && picture->Alpha() > 0;
}

void GUIOverlayManager::FrontScreenFadeIn(FADE_TYPE type, Action callback) {
    StopRoutines("FrontScreenFadeOut");  // it still waits for pictures
    m_IsDuringFadeOut = false;
    // m_bFadeIn is set from the start of covering, not from its end. A second call therefore calls
    // back at once, and the first call's kind of fade stays.
    if (m_bFadeIn) return CallAtOnce(callback);
    // FrontScreenFadeOut reads this to take away the same screen that was put up.
    m_eFadeType = type;
    m_bFadeIn = true;
    if (type == FADE_TYPE::SHUTTER) {
        SetShutterScreen(true, std::move(callback));
    } else {
        SetFrontScreenColor(type == FADE_TYPE::BLACK ? Colour::Black : Colour::White);
        SetFrontScreen(true, std::move(callback));
    }
}

void GUIOverlayManager::FrontScreenFadeOut(Action callback) {
    if (!m_bFadeIn) return CallAtOnce(callback);
    // The screen stays covered until the pictures are ready. Then the method runs again from its
    // top and checks m_bFadeIn anew. The routine's name is what lets FrontScreenFadeIn stop it.
    if (PictureDecoder::IsBusy()) {
        const auto uncover = [this, callback = std::move(callback)] {
            FrontScreenFadeOut(callback);
        };
        StartRoutine(CallWithPictures(uncover), "FrontScreenFadeOut");
        return;
    }
    // From here until the tween's end this flag marks the uncovering. m_bFadeIn falls at the
    // start, so a new fade in may begin in the middle of it.
    m_IsDuringFadeOut = true;
    m_bFadeIn = false;
    if (m_eFadeType == FADE_TYPE::SHUTTER)
        SetShutterScreen(false, std::move(callback));
    else
        SetFrontScreen(false, std::move(callback));
}

void GUIOverlayManager::SetFrontScreenColor(Colour colour) {
    const auto picture = m_FrontScreen ? m_FrontScreen->Get<PictureView>() : nullptr;
    if (picture) picture->SetColour(colour.WithAlpha(picture->Alpha()));
}

void GUIOverlayManager::SetFrontScreen(bool bEnable, Action callback) {
    if (!m_cFrontScreenTweenAlpha) return CallAtOnce(callback);
    // There is one callback for both kinds of fade: a newer fade replaces that of an older one
    // which hasn't ended.
    m_cFrontCallback = std::move(callback);
    // Null until the tween starts a frame later, so that the end of an earlier tween in between
    // isn't taken for the end of this fade.
    m_cFadeTween = nullptr;
    if (bEnable) m_FrontScreen->SetActive(true);
    DelayMethod(1, [this, bEnable] {
        if (!m_cFadeTween) m_cFadeTween = m_cFrontScreenTweenAlpha;  // else a shutter came after it
        if (bEnable)
            m_cFrontScreenTweenAlpha->Forward();
        else
            m_cFrontScreenTweenAlpha->Backward();
        m_cFrontScreenTweenAlpha->ResetToBeginning();
    });
}

void GUIOverlayManager::SetShutterScreen(bool bEnable, Action callback) {
    if (!m_cShutterScreenTweenScale) return CallAtOnce(callback);
    m_cFrontCallback = std::move(callback);
    // Set at once, as the leaves start without a delay. Only this tween is checked for the end, so
    // the other leaves should take no longer than the first.
    m_cFadeTween = m_cShutterScreenTweenScale;
    for (const auto& leaf : m_ShutterScreen) {
        if (!leaf) continue;
        leaf->SetActive(true);
        const auto tween = leaf->Get<TweenScale>();
        if (!tween) continue;
        if (bEnable)
            tween->Forward();
        else
            tween->Backward();
        tween->ResetToBeginning();
    }
}

// Looks at the nodes, not at the tweens: a screen that stands still and covered counts as well,
// since the nodes are switched off only when an uncovering ends.
bool GUIOverlayManager::FrontFadeAnimPlaying() const {
    if (m_eFadeType != FADE_TYPE::SHUTTER) return m_FrontScreen && m_FrontScreen->Active();
    return !m_ShutterScreen.empty() && m_ShutterScreen[0] && m_ShutterScreen[0]->Active();
}

void GUIOverlayManager::FrontFadeAnimCallback() {
    // An older fade of the other kind may end while a newer one waits or runs.
    if (!m_cFadeTween || m_cFadeTween->Enabled()) return;
    // After covering, the screens must stay active, or the change of scene behind them would be
    // seen.
    if (!m_bFadeIn) {
        if (m_FrontScreen) m_FrontScreen->SetActive(false);
        for (const auto& leaf : m_ShutterScreen) {
            if (leaf) leaf->SetActive(false);
        }
        m_IsDuringFadeOut = false;
    }
    // Taken out first: a later fade must not call it again.
    CallAtOnce(std::exchange(m_cFrontCallback, nullptr));
}

void GUIOverlayManager::DelayMethod(int delayFrameCount, Action action) {
    StartRoutine(CallAfterFrames(delayFrameCount, std::move(action)));
}

// The coroutine owns the action, so it outlives the call of DelayMethod. With 1 it waits for one
// frame; with 0 the loop is skipped and there is no wait.
Routine GUIOverlayManager::CallAfterFrames(int frames, Action action) {
    for (int i = 0; i < frames; ++i) co_await NextFrame();
    action();
}

void GUIOverlayManager::EasyEnableOnClickedInFrame() {
    if (const auto& overlay = I()) overlay->EnableOnClickedInFrame();
}

// False when there is no manager.
bool GUIOverlayManager::EasyGetOnClickedInFrame() {
    const auto& overlay = I();
    return overlay && overlay->GetOnClickedInFrame();
}

}  // namespace game
