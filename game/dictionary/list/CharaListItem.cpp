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

void CharaListItem::Show() {
    Tween::Stop(*this, SlideName);
    if (Owner().LocalPosition().x != 0) {
        Tween::Move(*this, {.x = 0},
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
    const auto refresh = [this](const Ref<SpriteView>& icon) {
        return Bind(this, [this, icon] {
            m_CharaListUI->UpdateFavoriteList();
            IconAnimation(icon);
        });
    };
    if (obj->Name() == "CharaBg") {
        PlayersDictionaryUtil::DBRequsetCardList(
            m_PrefId, Bind(m_CharaListUI.Get(), &CharaListUI::ShowDetailUI), nullptr);
    } else if (obj->Name() == "LikeButton") {
        PlayersDictionaryUtil::DBRequsetLike(m_PrefId, refresh(m_LikeIcon), nullptr);
    } else if (obj->Name() == "FavoriteButton") {
        PlayersDictionaryUtil::DBRequsetRecommend(m_PrefId, refresh(m_FavoriteIcon), nullptr);
    }
}

}  // namespace game::PlayersDictionary
