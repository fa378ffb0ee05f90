/*
 * Finds the buttons below a node, sends their clicks to one OnClick, and picks a virtual handler
 * by the button's name. SetUIButton walks the tree and remembers the buttons, so that
 * SetButtonEnable can switch them together, late ones included. The rest plays clips found by the
 * end of their names and runs callbacks after a time or some frames, through routines of this
 * component.
 */
#include "game/ui/UtilUIBase.h"

#include <charconv>

#include "game/app/Debug.h"
#include "toolkit/RowList.h"

namespace game {

namespace {

/// The last number in a name; 0 when it doesn't fit into an int.
int LastNumber(std::string_view name) {
    // For "Select03" last is 7 and before is 5, so the digits from 6 to 7 give 3. Text after the
    // number does no harm, and of two numbers the later one counts.
    constexpr std::string_view digits = "0123456789";
    const size_t last = name.find_last_of(digits);
    if (last == name.npos) return 0;
    const size_t before = name.find_last_not_of(digits, last);
    const size_t first = before == name.npos ? 0 : before + 1;
    int number = 0;
    const auto [end, error] = std::from_chars(name.data() + first, name.data() + last + 1, number);
    return error == std::errc{} ? number : 0;
}

}  // namespace

// A class that overrides this must call SetUIButton itself, or its buttons stay unbound.
void UtilUIBase::OnWake() {
    SetUIButton(Owner());
}

void UtilUIBase::SetUIButton(Node& node) {
    if (const Ref<Button> button = node.Get<Button>()) {
        const Delegate click(this, &UtilUIBase::OnClick);
        // Binding twice would tell one click twice. A subtree may thus be passed again, though its
        // buttons then stand in m_listButton more than once.
        if (button->onClick.Has(click)) {
            Debug::Log("cUIButton is Already add OnClick!! {}[{}]", Owner().Name(), node.Name());
        } else {
            button->onClick.Add(click);
        }
        m_listButton.push_back(button);
        // A button that comes while the others are disabled must not be the one that works.
        if (!m_bButtonEnable) button->SetEnabled(false);
    }
    // Rows made later pass through here too, with their own children.
    if (const auto list = node.Get<RowList>()) list->onNewRow.Add(this, &UtilUIBase::SetUIButton);
    for (const auto& child : node.Children()) SetUIButton(*child);
}

void UtilUIBase::SetButtonEnable(bool bEnable) {
    // Does nothing when the state is the same, so it won't correct a button that somebody else
    // switched.
    if (bEnable == m_bButtonEnable) return;
    m_bButtonEnable = bEnable;
    for (const auto& button : m_listButton) {
        if (button) button->SetEnabled(bEnable);
    }
    // A copied row calls here as its original does, though nobody has bound it.
    const Delegate click(this, &UtilUIBase::OnClick);
    // Hidden buttons count too, or they would come up later in the old state.
    for (const auto& button : Owner().GetAllBelow<Button>(Include::Inactive)) {
        if (button->onClick.Has(click)) button->SetEnabled(bEnable);
    }
}

// The order of the tests decides when a name holds several of the words: "BackSelect2" is choice
// 2, not Back. Case matters, and the word may stand anywhere in the name.
void UtilUIBase::OnClick(Ref<Node> obj) {
    const std::string& name = obj->Name();
    auto contains = [&name](const char* part) { return name.find(part) != name.npos; };
    if (contains("Select")) {
        // LastNumber gives 0 without digits, which would look like a real choice 0.
        if (name.find_first_of("0123456789") == name.npos) {
            Log::Error("{}: the name of a Select button needs a number", obj->Path());
            return;
        }
        OnClickSelect(obj, LastNumber(name));
    } else if (contains("Back")) {
        OnClickBack(obj);
    } else if (contains("OK")) {
        OnClickOK(obj);
    } else if (contains("Close")) {
        OnClickClose(obj);
    } else {
        OnClickMisc(obj);
    }
}

// The default handlers end here, so a click that a class doesn't handle leaves a warning and has
// no other effect.
void UtilUIBase::WarnNotOverridden(const char* handler) const {
    Debug::LogWarning("クラスがOverrideされていません。{} [{} ({})]", handler, Owner().Name(),
                      Class().name);
}

void UtilUIBase::OnClickSelect(const Ref<Node>&, int) {
    WarnNotOverridden("OnClickSelect");
}

void UtilUIBase::OnClickBack(const Ref<Node>&) {
    WarnNotOverridden("OnClickBack");
}

void UtilUIBase::OnClickMisc(const Ref<Node>&) {
    WarnNotOverridden("OnClickMisc");
}

void UtilUIBase::OnClickOK(const Ref<Node>&) {
    WarnNotOverridden("OnClickOK");
}

void UtilUIBase::OnClickClose(const Ref<Node>&) {
    WarnNotOverridden("OnClickClose");
}

// Takes a clip whose name ends in "in", such as "Window_in".
void UtilUIBase::PlayInAnimation(Action callback) {
    PlayAnimationByEndName("in", std::move(callback));
}

void UtilUIBase::PlayOutAnimation(Action callback) {
    PlayAnimationByEndName("out", std::move(callback));
}

// Needs the full name of the clip, and does nothing without a player or such a clip.
void UtilUIBase::RegisterPlayingAnimation(const std::string& strAnimName) {
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    if (player && player->Find(strAnimName)) player->Play(strAnimName);
}

void UtilUIBase::StopAnimation(const std::string& strAnimName) {
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    if (player && player->Find(strAnimName)) player->Stop(strAnimName);
}

void UtilUIBase::PlayAnimationByEndName(const std::string& strEndAnimName, Action callback) {
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    const auto* state = player ? player->FindEnding(strEndAnimName) : nullptr;
    if (state) {
        const float length = state->Length();
        player->Play(state->Name());
        // The wait is a routine of its own and not tied to the clip: stopping the clip doesn't
        // hold back the callback.
        if (callback) StartRoutine(CallAfterSeconds(length, std::move(callback)));
    } else if (callback) {
        // Runs before this method returns, so callers must have their state ready before they
        // call.
        callback();
    }
}

Answer<> UtilUIBase::PlayAnimationByEndName(const std::string& strEndAnimName) {
    const Answer<> ended;
    // The Answer itself serves as the callback. Without a clip it is given before the routine
    // starts to wait.
    PlayAnimationByEndName(strEndAnimName, ended);
    return ended;
}

void UtilUIBase::SetAnimationTimeByEndName(const std::string& strEndAnimName, float fTime) {
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    // Moves the clip's time and doesn't start it.
    if (auto* state = player ? player->FindEnding(strEndAnimName) : nullptr) state->time = fTime;
}

void UtilUIBase::StopAnimationByEndName(const std::string& strEndAnimName) {
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    if (auto* state = player ? player->FindEnding(strEndAnimName) : nullptr) {
        player->Stop(state->Name());
    }
}

void UtilUIBase::DelayFrameAction(int nFrame, Action action) {
    // An empty action is dropped here, as calling an empty std::function would throw.
    if (action) StartRoutine(CallAfterFrames(nFrame, std::move(action)));
}

Routine UtilUIBase::CallAfterSeconds(float seconds, Action callback) {
    co_await Seconds(seconds);
    callback();
}

Routine UtilUIBase::CallAfterFrames(int frames, Action action) {
    // With 0 or less the loop waits for no frame.
    for (int i = 0; i < frames; ++i) co_await NextFrame();
    action();
}

}  // namespace game
