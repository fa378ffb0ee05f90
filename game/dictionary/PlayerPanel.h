#pragma once

#include <string>
#include <vector>

#include "game/dictionary/data/Player.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/GroupAlpha.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::PlayersDictionary {

/// Base of what shows a player: his picture, name and clubs, and how many users like and recommend
/// him, and how many of his cards the user has.
class PlayerPanel : public UtilUIBase {
public:
    /// It pops up.
    static void IconAnimation(const Ref<SpriteView>& icon);

    FIELDS(m_Thumbnail, m_IconUnknown, m_CharaName, m_TeamIconBase, m_FirstPosition, m_LikeIcon,
           m_LikeCount, m_LikeButton, m_FavoriteIcon, m_FavoriteCount, m_FavoriteButton,
           m_CollectionIcon, m_CollectionCount, m_Dimmed)

protected:
    /// A silhouette, and whoever comes without `info`, has no figures and no buttons.
    void Fill(const Player& player, const PlayerInfo* info);

    Need<SpriteView> m_LikeIcon, m_FavoriteIcon;

private:
    void ShowTeams(const std::vector<int>& teamIds);

    Need<PictureView> m_Thumbnail;
    Need<Node> m_IconUnknown;  // in its place
    Need<Label> m_CharaName;
    Need<SpriteView> m_TeamIconBase;
    Need<Node> m_FirstPosition;  // of the first club; the others stand on its left
    std::vector<Ref<Node>> m_TeamIconList;
    Need<Label> m_LikeCount, m_FavoriteCount, m_CollectionCount;
    Need<Button> m_LikeButton, m_FavoriteButton;
    Need<SpriteView> m_CollectionIcon;
    Ref<GroupAlpha> m_Dimmed;  // what is pale while the user has none of his cards
};

}  // namespace game::PlayersDictionary
