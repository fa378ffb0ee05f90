#pragma once

#include "game/events/slugger/ranking/YakyuBanRankingData.h"
#include "game/ui/rankings/RankModelView.h"
#include "game/ui/rankings/RankingRewardScroll.h"
#include "game/ui/widgets/ScrollViewElementsAdjuster.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A rank and its points, or dashes.
class YakyuBanRankingViewModel : public Component {
public:
    void SetData(const CommonData::RankingData* data);

    FIELDS(m_RankLabel, m_PointLabel)

private:
    Need<Label> m_RankLabel, m_PointLabel;
};

/// The same for the world of a club.
class YakyubanRankingModel_Team : public YakyuBanRankingViewModel {
public:
    void SetData(int teamId, const CommonData::RankingData* data);

    FIELDS_OF(YakyuBanRankingViewModel, m_TeamLogo)

private:
    Need<SpriteView> m_TeamLogo;
};

/// The title that both views of the scene have.
class YakyuBanRankingCommonView : public Component {
public:
    void SetTitle(const YakyuBanRankingState& state);

    FIELDS(m_title)

private:
    Need<Label> m_title;
};

/// The player's own place in a ranking.
class YakyuBanRankingDetailMyscoreView : public Component {
public:
    void Show(const YakyuBanRankingDetailData& data, const YakyuBanRankingState& state);

    FIELDS(m_TeamLogo, m_HighscoreTitle, m_Ranking, m_PrefectureAndTeamname)

private:
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_HighscoreTitle;
    Need<YakyuBanRankingViewModel> m_Ranking;
    Need<Label> m_PrefectureAndTeamname;
};

/// A player in a ranking. He slides in.
class YakyuBanRankingScrollViewElement : public UI::UtilScrollView::BaseScrollViewElement {
public:
    float GetHeightUpper() override { return m_isRankObiDisplayed ? 71 : 49; }
    float GetHeightBelow() override { return 49; }
    float GetWidth() override { return 582; }
    void Show() override;
    void Hide() override { Owner().SetActive(false); }

    void SetData(const CommonData::RankingSummaryData& data, bool isMe);

    FIELDS(m_RankModelView, m_Thumbnail, m_TeamLogo, m_PrefectureAndTeam, m_Level, m_Point, m_Time,
           m_SelectFlash, m_AnimationTime)

private:
    Need<UI::RankingBanner::RankModelView> m_RankModelView;
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_PrefectureAndTeam, m_Level, m_Point, m_Time;
    Need<Node> m_SelectFlash;
    float m_AnimationTime = 0.5f;
    bool m_isRankObiDisplayed = false;  // the first three have a ribbon
};

class YakyuBanRankingRewardScroll : public RankingRewardScroll {};

}  // namespace game
