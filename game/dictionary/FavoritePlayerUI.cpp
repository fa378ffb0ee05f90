/*
 * Shows the player whom the user recommends, or an empty frame while there is none. Presses run as
 * routines, because both buttons wait for a request before the screen changes.
 */
#include "game/dictionary/FavoritePlayerUI.h"

#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/detail/CharaDetailUI.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::FavoritePlayerUI)

void FavoritePlayerUI::Show() {
    Setup();
    Owner().SetActive(true);
}

void FavoritePlayerUI::Setup() {
    const TopData& top = PlayersDictionaryData::Top();
    // A profileId of 0 means that no player is chosen; Fill is then skipped, and its widgets keep
    // their former contents behind the hidden frame.
    const bool isSet = top.player.profileId != 0;
    m_Frame->SetActive(isSet);
    m_NoSetFrame->SetActive(!isSet);
    if (isSet) Fill(top.player, &top.playerInfo);
}

void FavoritePlayerUI::OnClickMisc(const Ref<Node>& obj) {
    PlayersDictionaryUtil::PlayOKSound();
    StartRoutine(Press(obj->Name()));
}

Routine FavoritePlayerUI::Press(std::string button) {
    const int player = PlayersDictionaryData::Top().player.profileId;
    if (button == "LikeButton") {
        // Goes on only after the server's message, if it sent one, has been closed. Setup comes
        // before the pop, so that the icon pops up with its new sprite.
        co_await PlayersDictionaryUtil::DBRequsetLike(player);
        Setup();
        IconAnimation(m_LikeIcon);
    } else if (button == "Frame") {
        co_await PlayersDictionaryUtil::DBRequsetCardList(player);
        m_CharaDetailUI->Show();
    }
}

}  // namespace game::PlayersDictionary
