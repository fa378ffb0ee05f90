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
    const bool isSet = top.player.profileId != 0;
    m_Frame->SetActive(isSet);
    m_NoSetFrame->SetActive(!isSet);
    if (isSet) Fill(top.player, &top.playerInfo);
}

void FavoritePlayerUI::OnClickMisc(const Ref<Node>& obj) {
    PlayersDictionaryUtil::PlayOKSound();
    const int player = PlayersDictionaryData::Top().player.profileId;
    if (obj->Name() == "LikeButton") {
        const auto onLiked = [this] {
            Setup();
            IconAnimation(m_LikeIcon);
        };
        PlayersDictionaryUtil::DBRequsetLike(player, Bind(this, onLiked), nullptr);
    } else if (obj->Name() == "Frame") {
        PlayersDictionaryUtil::DBRequsetCardList(
            player, Bind(m_CharaDetailUI.Get(), &CharaDetailUI::Show), nullptr);
    }
}

}  // namespace game::PlayersDictionary
