/*
 * Declares the row for one member of a ranking: Setup() fills it and stores the id that the click
 * handler needs, so it has to run first.
 */
#pragma once

#include "game/league/data/RankingCreateInfo.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// Somebody in a ranking among members.
class LeagueRankerListUI : public Component {
public:
    void Setup(const League::RankingCreateRankingInfo& ranker,
               const League::RankingCreateInfo& ranking);
    void OnClickUserThunbnailButton() const;

    FIELDS(m_Thumbnail, m_TeamIcon, m_RankSprite, m_Rank, m_UserName, m_Score, m_Own)

private:
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamIcon, m_RankSprite;
    Need<Label> m_Rank, m_UserName, m_Score;
    Need<Node> m_Own;  // this is the player himself
    // Whose row this is. A new Setup() overwrites it when the row is used for somebody else.
    std::string m_UserId;
};

}  // namespace game
