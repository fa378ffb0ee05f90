#pragma once

#include <string>

#include "game/pennant/ranking/PennantRankingData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A player's row in the season's rankings.
class Pennant_RankingPlayer : public Component {
public:
    /// The picture waits for LasyLoadTexture.
    void SetParam(const PennantRankingData::RankingUserData& cRankingUser, bool bPlayer);
    void LasyLoadTexture();

    bool IsPlayer() const { return m_bPlayer; }

    FIELDS(m_Thumbnail, m_TeamLogo, m_TeamName, m_Level, m_WinLoseLabel, m_RacePointLabel,
           m_PlayerFlash, m_Ranker_Obi, m_Ranker_Logo, m_Ranking)

private:
    Need<toolkit::PictureView> m_Thumbnail;
    Need<toolkit::SpriteView> m_TeamLogo;
    Need<toolkit::Label> m_TeamName, m_Level, m_WinLoseLabel, m_RacePointLabel;
    Need<Node> m_PlayerFlash;                               // marks the player's own row
    Need<toolkit::SpriteView> m_Ranker_Obi, m_Ranker_Logo;  // of the first three
    Need<toolkit::Label> m_Ranking;
    std::string m_imageUrl;  // a path on the image server
    bool m_bPlayer = false;
};

}  // namespace game
