/*
 * Draws a comment of the board and handles its buttons. CommentListUI calls Show, which remembers
 * the list and fills the row through Setup. A press on a reaction starts React: it waits for the
 * request, looks the comment up by m_Id and runs Setup again, so the counts and icons come from
 * the board. Removal is left to the list, since the rows must then be laid out anew.
 */
#include "game/dictionary/detail/CommentListItem.h"

#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "game/dictionary/PlayerPanel.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/detail/CommentListUI.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CommentListItem)

using Reaction = SelectedCommentReaction;

void CommentListItem::Show(CommentListUI& view, const Comment& comment) {
    m_CommentListUI = &view;
    Owner().SetActive(true);
    Setup(comment);
}

// The reader's reaction also tells whose comment it is. OWN_COMMENT colours the name, turns both
// reaction buttons off and brings the remove button, and both icons stay plain, as it is neither
// GOOD nor BAD. React calls this on a filled row, so each state is set both ways.
void CommentListItem::Setup(const Comment& comment) {
    const Reaction reaction = comment.selectedCommentReaction();
    const bool isOwn = reaction == Reaction::OWN_COMMENT;
    m_Id = comment.id;
    ShowRowPicture(m_Thumbnail, comment.user.GetThumbnailUrl());
    ShowRowPicture(m_Prize, comment.user.GetPrizeUrl(PlayersDictionaryData::Top().board.achvPath));
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, comment.user.teamId);
    m_UserName->SetText(comment.user.name);
    m_UserName->SetColour(isOwn ? Colour(1, 0.9412f, 0) : Colour::White);
    m_text->SetText(comment.text);
    m_Date->SetText(comment.postAt);
    m_GoodCount->SetText(NumberText::Grouped(comment.good));
    m_BadCount->SetText(NumberText::Grouped(comment.bad));
    m_GoodIcon->SetSprite(reaction == Reaction::GOOD ? "icon_good_on" : "icon_good");
    m_BadIcon->SetSprite(reaction == Reaction::BAD ? "icon_bad_on" : "icon_bad");
    for (const auto& button : {m_GoodButton, m_BadButton}) {
        button->SetEnabled(!isOwn);
        ShowEnabled(button->Owner(), !isOwn);
    }
    m_RemoveButton->SetActive(isOwn);
}

void CommentListItem::OnClickMisc(const Ref<Node>& obj) {
    PlayersDictionaryUtil::PlayOKSound();
    if (obj->Name() == "GoodButton") StartRoutine(React(CommentReactionState::GOOD, m_GoodIcon));
    if (obj->Name() == "BadButton") StartRoutine(React(CommentReactionState::BAD, m_BadIcon));
    if (obj->Name() == "RemoveButton") m_CommentListUI->RemoveComment(m_Id);
}

// The icon comes by value, so the coroutine keeps its own handle during the wait.
Routine CommentListItem::React(CommentReactionState state, Ref<SpriteView> icon) {
    co_await PlayersDictionaryUtil::DBRequsetCommentReaction(m_Id, state);
    PlayerPanel::IconAnimation(icon);
    // Null if the board doesn't hold the comment any more; the row then stays as it was.
    if (const Comment* changed = PlayersDictionaryData::Top().board.Find(m_Id)) Setup(*changed);
}

}  // namespace game::PlayersDictionary
