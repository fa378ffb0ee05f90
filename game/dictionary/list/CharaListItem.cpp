/*
 * Shows a player in the list and carries out the presses on his row. CharaListUI fills it with
 * Setup, and Show then brings it in. Press waits for the server in each case: the background leads
 * on to the player's page, while the other two buttons have the rows filled again and then animate
 * their icon.
 */
#include "game/dictionary/list/CharaListItem.h"

#include "engine/motion/Tween.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/list/CharaListUI.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CharaListItem)

namespace {

constexpr const char* SlideName = "RowSlide";

}  // namespace

void CharaListItem::Setup(const Player& player) {
    m_PrefId = player.profileId;
    Fill(player, PlayersDictionaryData::Top().charaList.GetPlayerInfo(player.profileId));
}

// A row placed outside slides to x = 0; one already there, as in an added page, just appears. The
// stop ends an earlier slide, which would compete with the new one.
void CharaListItem::Show() {
    Tween::Stop(*this, SlideName);
    if (Owner().LocalPosition().x != 0) {
        Tween::Move(
            *this, {.x = 0},
            {.seconds = 0.35f, .easing = Easing::QuadOut, .local = true, .name = SlideName});
    }
    Owner().SetActive(true);
}

void CharaListItem::Hide() {
    Tween::Stop(*this, SlideName);
    Owner().SetActive(false);
}

void CharaListItem::OnClickMisc(const Ref<Node>& obj) {
    PlayersDictionaryUtil::PlayOKSound();
    // The row itself may be scrolled away meanwhile.
    m_CharaListUI->StartRoutine(Press(obj->Name()));
}

// The name comes by value, so it lasts while the server is awaited.
Routine CharaListItem::Press(std::string button) {
    if (button == "CharaBg") {
        co_await PlayersDictionaryUtil::DBRequsetCardList(m_PrefId);
        m_CharaListUI->ShowDetailUI();
    } else if (button == "LikeButton") {
        co_await PlayersDictionaryUtil::DBRequsetLike(m_PrefId);
        m_CharaListUI->UpdateFavoriteList();
        IconAnimation(m_LikeIcon);
    } else if (button == "FavoriteButton") {
        co_await PlayersDictionaryUtil::DBRequsetRecommend(m_PrefId);
        m_CharaListUI->UpdateFavoriteList();
        IconAnimation(m_FavoriteIcon);
    }
}

}  // namespace game::PlayersDictionary
