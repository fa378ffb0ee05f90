/*
 * Shows the comments on the current player and lets the user write or remove one. Setup goes back
 * to the start of the list; Rebuild then reads the board, puts the rows outside and lets them
 * slide in one by one, with the input bar last. A finished drag may bring another page, whose rows
 * AddList puts straight into place. Submit and Remove wait for the server and then lay out the
 * whole list again.
 */
#include "game/dictionary/detail/CommentListUI.h"

#include "engine/motion/Tween.h"
#include "game/data/NumberText.h"
#include "game/data/UtilCommonString.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/detail/CommentListItem.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CommentListUI)

namespace {

constexpr float RowHeight = 200;
constexpr float OutsideX = 700;
constexpr float BarHiddenY = -50;
constexpr const char* SlideName = "CommentSlide";

const Board& TheBoard() {
    return PlayersDictionaryData::Top().board;
}

int PlayerId() {
    return PlayersDictionaryData::Top().charaDetail.player.profileId;
}

Tween::Options SlideOptions() {
    return {.seconds = 0.2f, .easing = Easing::QuadOut, .local = true, .name = SlideName};
}

}  // namespace

void CommentListUI::Init() {
    m_ScrollView->onDragFinish.Add(this, &CommentListUI::OnScrollBottom);
    m_CommentInput->onChange.Add(this, &CommentListUI::OnInput);
}

void CommentListUI::Show() {
    Owner().SetActive(true);
    Setup();
}

// The slides are stopped by name before the node goes inactive, so none is left to move a row or
// the bar of a hidden list.
void CommentListUI::Hide() {
    for (const auto& item : m_ItemList) Tween::Stop(item, SlideName);
    Tween::Stop(m_CommentBar, SlideName);
    Owner().SetActive(false);
}

void CommentListUI::Setup() {
    m_Pages.Restart();
    Rebuild();
    UtilTutorial::ShowTutorial(TutorialIds::PLAYERS_DICTIONARY_COMMENT);
}

// The rows are switched off first: PlaceItems skips an active row that already has the right
// comment, and here all of them must start outside again. Old routines are stopped before
// ShowItems starts; the other way round the new slide would be stopped with them.
void CommentListUI::Rebuild() {
    m_CommentCount->SetText(NumberText::Grouped(TheBoard().totalComment));
    SetupInput();
    for (const auto& item : m_ItemList) item->SetActive(false);
    m_NoContentsMessage->SetActive(TheBoard().commentList.empty());
    PlaceItems(OutsideX);
    m_ScrollView->ResetPosition();
    StopRoutines();
    StartRoutine(ShowItems());
}

// The input opens only if the user holds a card of the player and the board allows a post. OnInput
// is called directly after the text is cleared, so the send button goes off whether or not
// SetValue reports a change.
void CommentListUI::SetupInput() {
    const bool isHeld = PlayersDictionaryData::Top().charaDetail.playerInfo.havingNum != 0;
    const bool isOpen = isHeld && TheBoard().IsPostComment();
    m_CommentInput->SetValue("");
    OnInput();
    m_CommentInput->SetEnabled(isOpen);
    m_CommentInput->SetPlaceholder(!isHeld  ? ""
                                   : isOpen ? "20文字以内でコメントを入力"
                                            : "コメントは1日1回可能です");
    m_CommentInfomationText->SetActive(!isHeld);
}

void CommentListUI::OnInput() {
    std::string text = UtilCommonString::ReplaceEmojiToEmpty(m_CommentInput->Value());
    std::erase(text, '\n');
    text = UtilCommonString::ReplaceSymbolString(text);
    // Written back only if the cleaning changed something, so that text already in order isn't set
    // again at each change.
    if (text != m_CommentInput->Value()) m_CommentInput->SetValue(text);
    m_SubmitIcon->SetSprite(text.empty() ? "btn_send" : "btn_send_on");
    m_SubmitButton->SetEnabled(!text.empty());
}

// Row i lies 200 * i below the first position, so the fourth is 600 down. A row on show with the
// same comment is skipped: when a page is added, the rows before it keep their place and any slide
// under way.
void CommentListUI::PlaceItems(float x) {
    const auto& comments = TheBoard().commentList;
    const float first = m_FirstPosition->LocalPosition().y;
    for (size_t i = 0; i < comments.size(); ++i) {
        Node& item = TakeCopy(m_ItemList, i, m_CommentListItemBase->Owner(), *m_Contents);
        if (item.Active() && item.Get<CommentListItem>()->Id() == comments[i].id) continue;
        Tween::Stop(item, SlideName);
        item.SetLocalPosition({x, first - RowHeight * static_cast<float>(i), 0});
        item.Get<CommentListItem>()->Show(*this, comments[i]);
    }
}

// Each row starts 0.1 s after the one before, so with five comments the bar sets off after 0.5 s,
// and with none at once. The count is taken once, so rows added meanwhile don't delay the bar.
Routine CommentListUI::ShowItems() {
    Tween::Stop(m_CommentBar, SlideName);
    m_CommentBar->SetLocalPosition({0, BarHiddenY, 0});
    const size_t count = TheBoard().commentList.size();
    for (size_t i = 0; i < count; ++i) {
        Tween::Move(m_ItemList[i], {.x = 0}, SlideOptions());
        co_await Seconds(0.1f);
    }
    Tween::Move(m_CommentBar, {.y = 0}, SlideOptions());
}

void CommentListUI::OnScrollBottom() {
    m_Pages.Turn(
        *this, *m_ScrollView, [] { return TheBoard().commentList.size(); },
        [](int page) { return PlayersDictionaryUtil::DBRequsetCommentList(PlayerId(), page); },
        [this](size_t) { AddList(); });
}

void CommentListUI::AddList() {
    PlaceItems(0);
    m_ScrollView->UpdateBars();
}

Routine CommentListUI::Remove(int64_t id) {
    co_await PlayersDictionaryUtil::DBRequsetCommentRemove(id);
    m_Pages.Repeat();
    Rebuild();
}

void CommentListUI::OnClickMisc(const Ref<Node>& obj) {
    PlayersDictionaryUtil::PlayOKSound();
    if (obj->Name() == "SubmitButton") StartRoutine(Submit());
}

Routine CommentListUI::Submit() {
    co_await PlayersDictionaryUtil::DBRequsetComment(PlayerId(), m_CommentInput->Value());
    Setup();
}

}  // namespace game::PlayersDictionary
