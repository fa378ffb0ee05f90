/*
 * Runs a player's page: the footer switches between his cards, his records and the comments, and
 * other buttons send a like or a recommendation or open a card. A footer press goes to ChangeView,
 * which hides the old view and starts ShowView, where records and comments are awaited before they
 * appear; other presses go to Press. The page draws from the shared top data, so the player's
 * detail must be there before Show. While the frame opens or closes, m_isMoving shuts out presses.
 */
#include "game/dictionary/detail/CharaDetailUI.h"

#include <array>

#include "game/data/JSONElement.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/dictionary/FrameMotion.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/detail/CardDetailUI.h"
#include "game/dictionary/detail/CharaDetailListUI.h"
#include "game/dictionary/detail/CommentListUI.h"
#include "game/dictionary/detail/RecordListUI.h"
#include "game/dictionary/list/CharaListUI.h"
#include "game/dugout/data/CharaData.h"
#include "game/ui/Screens.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CharaDetailUI)

namespace {

constexpr std::string_view ThumbnailName = "CharaDetail_";

// Looked up anew at each call, so the page follows the record when a reply changes or replaces it.
const CharaDetail& Detail() {
    return PlayersDictionaryData::Top().charaDetail;
}

}  // namespace

void CharaDetailUI::Init(CharaListUI& charaListUI) {
    // Refresh uses the list without a check, so Init must come before the first like or
    // recommendation.
    m_CharaListUI = &charaListUI;
    m_CommentListUI->Init();
}

void CharaDetailUI::Show() {
    Owner().SetActive(true);
    // Only lights the button; the view itself waits until the frame is open.
    ChangeFooterButton(View::DETAIL_LIST);
    Setup();
    m_isMoving = true;
    FrameMotion::Open(*m_Background, *m_Contents, [this] {
        m_isMoving = false;
        ChangeView(View::DETAIL_LIST);
    });
}

void CharaDetailUI::Hide() {
    // Also ends a closing: OnClickClose sets the flag, and this method runs when the motion is
    // over.
    m_isMoving = false;
    HideView(m_CurrentView);
    m_CurrentView = View::NONE;
    Owner().SetActive(false);
}

void CharaDetailUI::Setup() {
    Fill(Detail().player, &Detail().playerInfo);
    // The footer's buttons stand in the order of View, so its number is the index.
    const auto& comments = m_ButtonList.at(static_cast<size_t>(View::COMMENT));
    // A player not to be seen yet takes no comments: the button is paled and can't be pressed.
    const bool isOpen = !Detail().player.silhouette;
    constexpr float Pale = 0.3f;
    comments->SetAlpha(isOpen ? 1 : Pale);
    comments->Owner().Get<Button>()->SetEnabled(isOpen);
}

void CharaDetailUI::ChangeFooterButton(View view) {
    // In the order of the footer's buttons. A fourth button without a name here would make
    // names.at throw.
    constexpr std::array names{"ichiran", "seiseki", "comment"};
    for (size_t i = 0; i < m_ButtonList.size(); ++i) {
        const bool isLit = i == static_cast<size_t>(view);
        m_ButtonList[i]->SetSprite(fmt::format("btn_{}{}", names.at(i), isLit ? "_on" : ""));
    }
}

void CharaDetailUI::ChangeView(View view) {
    constexpr const char* ShowName = "ShowView";
    HideView(m_CurrentView);
    // Set before the reply has come, so pressing the same button again while waiting asks nothing
    // twice.
    m_CurrentView = view;
    StopRoutines(ShowName);  // what that has asked for comes too late
    StartRoutine(ShowView(view), ShowName);
}

Routine CharaDetailUI::ShowView(View view) {
    const int player = Detail().player.profileId;
    // Without this a failed request would leave the view counted as current, and OnClickSelect
    // would ignore the next press.
    const auto askAgain = [this] { m_CurrentView = View::NONE; };  // when its button is pressed
    if (view == View::DETAIL_LIST) m_CharaDetailListUI->Show();
    if (view == View::RECORD) {
        co_await PlayersDictionaryUtil::DBRequsetPlayerRecord(player).OrElse(askAgain);
        m_RecordListUI->Show();
    }
    if (view == View::COMMENT) {
        co_await PlayersDictionaryUtil::DBRequsetCommentList(player, 0).OrElse(askAgain);
        m_CommentListUI->Show();
    }
}

// NONE matches none of these, so the first ChangeView after a Show hides nothing.
void CharaDetailUI::HideView(View view) {
    if (view == View::DETAIL_LIST) m_CharaDetailListUI->Hide();
    if (view == View::RECORD) m_RecordListUI->Hide();
    if (view == View::COMMENT) m_CommentListUI->Hide();
}

void CharaDetailUI::OnClickSelect(const Ref<Node>& obj, int nNum) {
    // Buttons count from 1 and views from 0, so nNum 1 becomes 0, the first button.
    const auto view = static_cast<View>(nNum - 1);
    // The number alone isn't enough, as the blocks of cards are named "Select_0", "Select_1" and
    // so on.
    const bool isFooter = obj->Name().find("Select_Footer") != std::string::npos;
    if (!isFooter || m_isMoving || view == m_CurrentView) return;
    PlayersDictionaryUtil::PlayOKSound();
    ChangeFooterButton(view);
    ChangeView(view);
}

void CharaDetailUI::OnClickMisc(const Ref<Node>& obj) {
    if (m_isMoving) return;
    PlayersDictionaryUtil::PlayOKSound();
    StartRoutine(Press(obj->Name()));
}

// The name is taken by value: the routine goes on after OnClickMisc has returned, when the
// thumbnail may already bear another name.
Routine CharaDetailUI::Press(std::string button) {
    const int player = Detail().player.profileId;
    if (button == "LikeButton") {
        co_await PlayersDictionaryUtil::DBRequsetLike(player);
        Refresh(m_LikeIcon);
    } else if (button == "FavoriteButton") {
        co_await PlayersDictionaryUtil::DBRequsetRecommend(player);
        Refresh(m_FavoriteIcon);
    } else if (button.starts_with(ThumbnailName)) {
        const auto id = std::string_view(button).substr(ThumbnailName.size());
        // "CharaDetail_123" gives 123; a rest that can't be read as a number gives 0.
        co_await ShowCard(NumberText::ReadInteger<int64_t>(id).value_or(0));
    }
}

// Called once the request has been answered. It draws the page again from the records, animates
// just the icon that was pressed and has the list of players follow.
void CharaDetailUI::Refresh(const Ref<SpriteView>& changed) {
    Setup();
    IconAnimation(changed);
    m_CharaListUI->UpdateFavoriteList();
}

Routine CharaDetailUI::ShowCard(int64_t charaId) {
    const JSONElement reply = co_await PlayersDictionaryUtil::DBRequsetCardDetail(charaId);
    int trade = 0;
    UtilJSON::GetInt(trade, "trade", reply);
    // The reply brings the card and whether others offer it; whether the user has it comes from
    // the detail already held.
    Dialog<CardDetailUI>()->Show(Dugout::CharaData::Create(reply.get("card")),
                                 Detail().StateOf(charaId), trade == 1);
}

void CharaDetailUI::OnClickClose(const Ref<Node>&) {
    if (m_isMoving) return;
    PlayersDictionaryUtil::PlayNGSound();
    // Set before the motion starts, so that a second press can't begin another closing.
    m_isMoving = true;
    FrameMotion::Close(*m_Background, *m_Contents, [this] { Hide(); });
}

}  // namespace game::PlayersDictionary
