#pragma once

#include <string>
#include <vector>

#include "game/league/LeagueView.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The tab with the ranking that a member has set up: what it is about, how the player does.
class LeagueMainViewCreateUI : public LeagueView {
public:
    void OnFrame() override;
    void Show() override;

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_InfoTexture, m_Open, m_Closed, m_Title, m_TitleBack, m_RemainTime, m_Thumbnail,
           m_UserName, m_TeamIcon, m_Rank, m_Score, m_GradeStars, m_GradeUp, m_RankingButtonSprite,
           m_JoinButton, m_RankingButton, m_CreateButton, m_CannotCreate)

private:
    void ShowRanking();
    void ShowTime();  // and what can be done at this moment
    void ShowClosed();
    static std::string RemainText();
    static bool HasMembersForRanking();
    void OnClickCreate();
    Routine OnClickJoin();
    void OnClickRanking();

    Need<PictureView> m_InfoTexture;
    Need<Node> m_Open, m_Closed;
    Need<Label> m_Title;
    Need<SpriteView> m_TitleBack;
    Need<Label> m_RemainTime;
    Need<PictureView> m_Thumbnail;
    Need<Label> m_UserName;
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_Rank, m_Score;
    std::vector<Ref<SpriteView>> m_GradeStars;
    Need<Label> m_GradeUp;
    Need<SpriteView> m_RankingButtonSprite;
    Need<Node> m_JoinButton, m_RankingButton;
    Need<Node> m_CreateButton;
    Need<Node> m_CannotCreate;  // only leaders can
    float m_Second = 0;
};

}  // namespace game
