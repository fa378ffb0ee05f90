#pragma once

#include <climits>
#include <string>
#include <vector>

#include "game/events/leaguebattle/SelectData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

class BrixaSeries_TopScene;

/// The bar of the top screen: times, the player, comments that run one after the other; and the
/// buttons above the footer menu.
class BrixaSeries_HeaderFooter : public UtilUIBase {
public:
    void OnFrame() override;

    void Setup(const BrixaSeries::SelectData& cData, BrixaSeries_TopScene& cTopScene);
    void Setup(BrixaSeries_TopScene& cTopScene) { m_cTopScene = &cTopScene; }
    void SetupOpinionBox(const BrixaSeries::SelectData& cData);
    void SetBackButtonActive(bool bActive) { m_BackButton->SetActive(bActive); }
    /// Without the bar itself. During the tally there are no rankings.
    void SetOnlyButton(bool isAggregate);
    /// Calls back when the comment has run through.
    void ShowComment(const std::string& strText, Action callback);
    void ShowCommentCallback();
    void Show() { PlayAnimationByEndName("In", nullptr); }
    void Hide() { PlayAnimationByEndName("Out", nullptr); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;

    static std::string EndTimeText(const std::string& endDate);
    static std::string RestTimeText(int seconds);

    FIELDS(m_EndTimeLabel, m_TodayLabel, m_RestTimeLabel, m_GameCount, m_CommentLabel, m_BackButton,
           m_CenterTop, m_Board, m_Rule, m_Ranking, m_OpinionBox, m_Buttons, m_TeamName,
           m_TotalPoint, m_MaxPoint, m_LeagueTitle, m_LeagueLine, m_TeamIcon)
    METHODS(BrixaSeries_HeaderFooter, ShowCommentCallback)

private:
    void ShowRestTime();
    int ElapsedSeconds() const;
    void AskForOpinionBox();

    Need<Label> m_EndTimeLabel, m_TodayLabel, m_RestTimeLabel;
    std::vector<Ref<Node>> m_GameCount;  // a mark for each battle
    Need<Label> m_CommentLabel;
    Need<Node> m_BackButton;
    Need<Node> m_CenterTop;  // the bar
    Need<Node> m_Board, m_Rule, m_Ranking, m_OpinionBox;
    Need<Grid> m_Buttons;  // lays those out
    Need<Label> m_TeamName, m_TotalPoint, m_MaxPoint;
    Need<SpriteView> m_LeagueTitle, m_LeagueLine, m_TeamIcon;

    int m_et = 0;  // of the opinion box
    int m_nRestSeconds = 0;
    int64_t m_nRealtimeAtDeserialize = 0;
    int m_nPrevRemainingTime = INT_MAX;
    Action m_CommentCallback;
    Ref<BrixaSeries_TopScene> m_cTopScene;
};

}  // namespace game
