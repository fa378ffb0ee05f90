/*
 * Queues the fans' messages by side and releases them one at a time as rising balloons, and runs
 * the dialog in which the player writes one. AddComments sets each side's pace, AddComment drops
 * known ids and queues the rest, and OnFrame counts down until Release passes the front message to
 * ShowBalloon. A balloon hides itself when its clip ends and is then used again. The dialog closes
 * through Choose, whose number tells a text, a stamp or neither.
 */
#include "game/livescore/PublicViewingCommentUI.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "engine/text/Utf8.h"
#include "game/data/UtilCommonString.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(PublicViewingBalloonUI)
COMPONENT(PublicViewingCommentUI)
COMPONENT(PublicViewingCommentDialog)

using PublicViewing::GameChatData;

// A balloon

void PublicViewingBalloonUI::Show(const std::string& text, int stamp, int depth) {
    constexpr std::array stamps{"Happy", "Angry", "Coldsweat", "Cry", "Surprise"};
    Owner().SetActive(true);
    m_Text->Owner().SetActive(stamp == 0);
    m_Stamp->Owner().SetActive(stamp != 0);
    m_Text->SetText(text);
    // The names follow Stamp from Happy on, so 3 gives "Coldsweat". A number outside 1 to 5 leaves
    // the sprite as it was.
    if (stamp >= 1 && stamp <= 5) m_Stamp->SetSprite(stamps.at(static_cast<size_t>(stamp - 1)));
    // Text and stamp lie 5 above their own balloon and, since ShowBalloon goes up in steps of 10,
    // below the next: 20 and 25, then 30.
    m_Balloon->SetDepth(depth);
    m_Text->SetDepth(depth + 5);
    m_Stamp->SetDepth(depth + 5);
    // A wait left over from an earlier clip would hide the new message too soon.
    StopRoutines();
    StartRoutine(HideAfterClip());
}

void PublicViewingBalloonUI::MoveTo(float y) {
    Tween::Stop(*this);
    Tween::Move(*this, {.y = y}, {.seconds = 0.3f, .easing = Easing::SineOut, .local = true});
}

Routine PublicViewingBalloonUI::HideAfterClip() {
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    player->Play("PublicViewingDetailUI_Chat");
    Wait end = player->Ended();
    co_await end;
    Tween::Stop(*this);
    Owner().SetActive(false);
}

// The columns

bool PublicViewingCommentUI::IsBlockChatId(int64_t chatId) const {
    return std::ranges::find(m_chatIDs, chatId) != m_chatIDs.end();
}

void PublicViewingCommentUI::AddComments(const std::vector<GameChatData>& chat, int interval) {
    // Counting has to come before adding: AddComment records the ids, after which IsBlockChatId
    // would reject them all. With an interval of 10 and 4 new messages, a side releases one every
    // 2.5 seconds; a side without new ones keeps its pace.
    for (Side* side : {&m_Left, &m_Right}) {
        const auto count = std::ranges::count_if(chat, [&](const GameChatData& message) {
            return !IsBlockChatId(message.chatId) && &SideOf(message.teamId) == side;
        });
        if (count > 0) side->delay = static_cast<float>(interval) / static_cast<float>(count);
    }
    for (const GameChatData& message : chat) AddComment(message);
}

void PublicViewingCommentUI::AddComment(const GameChatData& chat) {
    constexpr size_t remembered = 100;
    if (IsBlockChatId(chat.chatId)) return;
    // Only the last 100 ids are remembered, so a message older than that would show again if it
    // came again.
    if (m_chatIDs.size() == remembered) m_chatIDs.pop_front();
    m_chatIDs.push_back(chat.chatId);
    Side& side = SideOf(chat.teamId);
    // Release doesn't count down while nothing waits, so time may still hold the rest of a slower
    // pace. It is cut to the present one: 6 seconds left with a delay of 2 become 2.
    if (side.waiting.empty()) side.time = std::min(side.time, side.delay);
    side.waiting.push_back(chat);
}

void PublicViewingCommentUI::ShowAtOnce(const GameChatData& chat) {
    // AddComment would drop a known message silently, and the rotation below would then move some
    // other message to the front, or step before the start of an empty queue.
    if (IsBlockChatId(chat.chatId)) return;
    AddComment(chat);
    Side& side = SideOf(chat.teamId);
    // Brings the last to the front and keeps the order of the others: A, B, C becomes C, A, B.
    // With time at 0 it goes out on the next frame.
    std::ranges::rotate(side.waiting, side.waiting.end() - 1);
    side.time = 0;
}

void PublicViewingCommentUI::Clear() {
    // The remembered ids stay, so messages taken before don't come back after a clear.
    for (Side* side : {&m_Left, &m_Right}) {
        side->waiting.clear();
        side->m_Base->Owner().SetActive(false);
        for (const auto& balloon : side->balloons) balloon->Owner().SetActive(false);
    }
}

void PublicViewingCommentUI::OnFrame() {
    Release(m_Left);
    Release(m_Right);
}

void PublicViewingCommentUI::Release(Side& side) {
    if (side.waiting.empty()) return;
    side.time -= Time::Delta();
    if (side.time > 0) return;
    ShowBalloon(side, side.waiting.front());
    side.waiting.pop_front();
    side.time = side.delay;
    // Depths start again once both queues are empty, which keeps them from growing for as long as
    // the view is open.
    if (m_Left.waiting.empty() && m_Right.waiting.empty()) m_Depth = 0;
}

void PublicViewingCommentUI::ShowBalloon(Side& side, const GameChatData& message) {
    // Makes room at the bottom by moving the visible ones up a place: from -400 in steps of 76,
    // position 1 is at -324 and position 2 at -248.
    for (const auto& balloon : side.balloons) {
        if (!balloon->IsShowing()) continue;
        balloon->MoveTo(m_fMinPosY + m_fPosDistance * static_cast<float>(++balloon->m_posIndex));
    }
    auto free =
        std::ranges::find_if(side.balloons, [](const auto& it) { return !it->IsShowing(); });
    // A copy is made only when no balloon is hidden. The base stays out of the list and serves as
    // the pattern; Clear switches it off, hence the search among inactive nodes too.
    if (free == side.balloons.end()) {
        Node& base = side.m_Base->Owner();
        Node& copy = AddChild(*base.Parent(), base);
        copy.GetBelow<SpriteView>(Include::Inactive)->SetColour(side.m_Balloon);
        copy.GetBelow<Label>(Include::Inactive)->SetColour(side.m_Text);
        side.balloons.push_back(copy.Get<PublicViewingBalloonUI>());
        free = side.balloons.end() - 1;
    }
    PublicViewingBalloonUI& balloon = **free;
    balloon.m_posIndex = 0;
    // What remains of an earlier move would pull the balloon away from the bottom.
    Tween::Stop(balloon);
    Vec3 place = side.m_Base->Owner().LocalPosition();
    place.y = m_fMinPosY;
    balloon.Owner().SetLocalPosition(place);
    balloon.Show(message.chat, message.stamp, m_Depth);
    m_Depth += 10;
}

// A message of the player's own

void PublicViewingCommentDialog::Show(const std::string& initText, CloseCallback closeCallback) {
    m_CommentInput->limit = m_InputMax;
    m_CommentInput->SetValue(initText);
    m_CommentInput->checkCharacter = [](std::string_view, char32_t character) -> char32_t {
        if (character == U'\n') return 0;
        if (UtilCommonString::isMiscellaneousSymbols(character)) return U'*';
        return UtilCommonString::ReplaceSymbolChar(character);
    };
    m_CommontParent->SetActive(true);
    m_StampParent->SetActive(false);
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void PublicViewingCommentDialog::Choose(int number) {
    m_nSelectNo = number;
    PlayOutAnimation(nullptr);
}

void PublicViewingCommentDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    Choose(nNum);
}

void PublicViewingCommentDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    // A text that is too long still closes the dialog, but with another callback: 25 units against
    // a limit of 20 bring up the advice, and after it Show opens again with the same text. The
    // caller's callback is copied before it is replaced, and handed back to that Show.
    if (engine::Utf16Length(GetComment()) > m_InputMax) {
        const auto again = Bind(this, [this, text = GetComment(),
                                       callback = m_cCloseCallback](int) { Show(text, callback); });
        const std::string advice =
            fmt::format("[ff0000]{}文字以内で入力してください[-]", m_InputMax);
        SetCloseCallback([again, advice](int) {
            Dialog<YesDialog>()->Show("文字数オーバーです", advice, again, true);
        });
    }
    Choose(0);
}

void PublicViewingCommentDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Choose(NONE);
}

void PublicViewingCommentDialog::OnClickMisc(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    m_CommontParent->SetActive(!m_CommontParent->Active());
    // Reads the state just set in the line above, so exactly one of the two is active.
    m_StampParent->SetActive(!m_CommontParent->Active());
}

}  // namespace game
