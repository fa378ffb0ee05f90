#pragma once

#include <cstdint>
#include <string>

#include "game/net/CommonData.h"
#include "game/ui/rankings/RankMark.h"
#include "toolkit/PictureView.h"

namespace game {

/// What a row of a ranking says, of a player or a league.
struct RankingLine {
    std::string picture;  // its address
    int team = 0;         // the badge of his club; 0: none
    std::string name;
    std::string level;  // "Lv.12"
    std::string point;  // with its unit
    int64_t rank = 0;
    bool isMe = false;
};

/// A row of a ranking.
class RankingUser_Base : public Component {
public:
    void Setup(const RankingLine& line);
    void Setup(const CommonData::RankingSummaryData& data, bool isMe);
    void Setup(const std::string& strThumnail, int teamId, const std::string& userName,
               int userLevel, int64_t point, int rank, bool isMe);
    static RankingLine LineOf(const CommonData::RankingSummaryData& data);
    void SetRank(int64_t nRank);
    void Show() { Owner().SetActive(true); }
    void ReleaseThumbnail();

    FIELDS(m_Thumbnail, m_TeamLogo, m_UserName, m_Lv, m_Point, m_RankIcon, m_RankText, m_SelectRank,
           m_TopThreeSprite)

private:
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_UserName, m_Lv, m_Point;
    Need<SpriteView> m_RankIcon;
    Need<Label> m_RankText;
    Need<SpriteView> m_SelectRank;  // marks the player's own row
    Need<SpriteView> m_TopThreeSprite;
    bool m_isMe = false;
};

}  // namespace game
