#pragma once

#include "game/league/LeagueView.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Over the league's main screen: a ranking has ended, and this is the player's place.
class LeagueRankingFinishAnimationUI : public LeagueView {
public:
    void Show() override;

    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_TitleBack, m_Title, m_Thumbnail, m_TeamIcon, m_UserName, m_Rank, m_Score)

private:
    Need<SpriteView> m_TitleBack;
    Need<Label> m_Title;
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_UserName, m_Rank, m_Score;
};

}  // namespace game
