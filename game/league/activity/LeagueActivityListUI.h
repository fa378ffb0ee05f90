#pragma once

#include "game/league/data/TopData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// An entry of the feed: what a member has done, or the whole league.
class LeagueActivityListUI : public Component {
public:
    void Setup(const League::ActivityInfo& info);

    bool IsLeagueEmblemThumbnail() const;
    bool IsLeagueBattleRecordThumbnail() const;
    /// To the member's page, or to the league's matches.
    void OnClickThumbnail() const;

    FIELDS(m_Thumbnail, m_TeamIcon, m_UserName, m_Text, m_Time)

private:
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_UserName, m_Text, m_Time;
    League::ActivityInfo m_Info;
    std::string m_userId;  // whose picture shows; empty: nobody's
};

}  // namespace game
