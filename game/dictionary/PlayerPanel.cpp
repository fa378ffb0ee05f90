/*
 * Fills the widgets that panels of a player share. Two questions decide the look: whether the
 * player is known, meaning that he has info and is no silhouette, and whether the user holds any
 * of his cards. Club icons are kept in a list from one player to the next.
 */
#include "game/dictionary/PlayerPanel.h"

#include "engine/motion/Tween.h"
#include "game/app/UtilSystem.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::PlayersDictionary {

namespace {

constexpr Colour Gold{1, 0.847f, 0}, Blue{0.04706f, 0.4196f, 0.9961f},
    Grey{0.5451f, 0.5451f, 0.5451f};

/// A figure, and its icon that lights up.
void ShowFigure(const Ref<Label>& label, const Ref<SpriteView>& icon, std::string_view text,
                const char* sprite, bool isLit, Colour colour) {
    label->SetText(text);
    label->SetColour(colour);
    // A lit icon has a sprite of its own: "icon_yell" becomes "icon_yell_on".
    icon->SetSprite(isLit ? std::string(sprite) + "_on" : sprite);
}

}  // namespace

void PlayerPanel::Fill(const Player& player, const PlayerInfo* info) {
    m_CharaName->SetText(player.name);
    ShowTeams(player.teamIds);
    // Without info the address is empty, which also brings up the icon for an unknown player.
    const std::string picture = info ? info->GetThumbnailUrl() : "";
    ShowRowPicture(m_Thumbnail, picture);
    m_IconUnknown->SetActive(picture.empty());

    const bool isKnown = info && !player.silhouette;
    // Does not ask about the silhouette: one with cards is not pale, though its buttons stay off.
    const bool isHeld = info && info->havingNum != 0;
    const bool isLiked = isKnown && info->likeState != 0;
    const bool isRecommended = isKnown && info->rcState != 0;
    const bool isComplete = isKnown && info->havingNum == player.totalNum;
    // An unknown player gets "--". The callers still test isKnown before they read from info,
    // because the argument is evaluated first and info may be null.
    const auto count = [isKnown](int number) {
        return isKnown ? std::to_string(number) : std::string("--");
    };
    ShowFigure(m_LikeCount, m_LikeIcon, count(isKnown ? info->likeCount : 0), "icon_yell", isLiked,
               isLiked ? Blue : Grey);
    ShowFigure(m_FavoriteCount, m_FavoriteIcon, count(isKnown ? info->rcCount : 0), "icon_crown",
               isRecommended, isRecommended ? Gold : Grey);
    // With 3 of 12 cards this reads "3/12" in white, with 12 of 12 it turns gold, and for an
    // unknown player it is a grey "--/--".
    ShowFigure(m_CollectionCount, m_CollectionIcon,
               count(isKnown ? info->havingNum : 0) + "/" + count(player.totalNum), "icon_shoji",
               isComplete,
               isComplete ? Gold
               : isKnown  ? Colour::White
                          : Grey);
    m_LikeButton->SetEnabled(isKnown && isHeld);
    // Goes off once he is recommended, whereas the like button stays on after a like.
    m_FavoriteButton->SetEnabled(isKnown && isHeld && !isRecommended);
    constexpr float Pale = 0.3f;
    // Optional: a panel may have nothing to dim.
    if (m_Dimmed) m_Dimmed->SetAlpha(isHeld ? 1 : Pale);
}

void PlayerPanel::ShowTeams(const std::vector<int>& teamIds) {
    constexpr float Distance = 30;
    // The list may hold more icons than this player has clubs. After three clubs and then one, two
    // must stay hidden.
    for (const auto& icon : m_TeamIconList) icon->SetActive(false);
    Vec3 place = m_FirstPosition->LocalPosition();
    place.z = 0;
    for (size_t i = 0; i < teamIds.size(); ++i) {
        const Node& original = m_TeamIconBase->Owner();
        Node& icon = TakeCopy(m_TeamIconList, i, original, *original.Parent());
        icon.SetLocalPosition(place);
        // From a first x of 100 the icons stand at 100, 70 and 40.
        place.x -= Distance;
        UtilSystem::SetMiniTeamIcom(icon.Get<SpriteView>(), teamIds[i]);
        icon.SetActive(true);
    }
}

void PlayerPanel::IconAnimation(const Ref<SpriteView>& icon) {
    constexpr const char* PopName = "IconPop";
    // A pop still under way would overwrite the scale set next.
    Tween::Stop(icon, PopName);
    icon->Owner().SetLocalScale({0, 0.2f, 1});
    Tween::Scale(icon, {.x = 1, .y = 1},
                 {.seconds = 1,
                  .delay = 0.1f,
                  .easing = Easing::ElasticOut,
                  .local = true,
                  .name = PopName});
}

}  // namespace game::PlayersDictionary
