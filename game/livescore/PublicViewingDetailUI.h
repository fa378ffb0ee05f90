/*
 * Declares the panel for one game: the widgets it fills, the routines that keep it current and the
 * state that lets a new drawing be compared with the last. Fetch and ShowFetched are the two
 * halves of a request, and Setup and the Show methods take the game's data apart by subject.
 * m_gameId says which game the panel belongs to, while m_cacheDataInfo, m_pitchSeq and
 * m_prevAtBatData remember what was drawn before. The inning history has its own selection in
 * m_inningShown, apart from the half inning being played.
 */
#pragma once

#include <optional>
#include <vector>

#include "game/livescore/LiveScorePanel.h"
#include "game/livescore/PublicViewingAtBatInfo.h"
#include "game/livescore/PublicViewingBall.h"
#include "game/livescore/PublicViewingCommentUI.h"
#include "game/livescore/PublicViewingCount.h"
#include "game/livescore/PublicViewingCurrentPlayerUI.h"
#include "game/livescore/PublicViewingPitchingUI.h"
#include "game/livescore/PublicViewingRunners.h"
#include "game/livescore/PublicViewingScoreBoradUI.h"
#include "game/livescore/PublicViewingTeamPlayersInfoUI.h"
#include "toolkit/ScrollView.h"

namespace game {

/// One game, followed pitch by pitch. It asks the server again as often as that says, and moves
/// what has changed while it follows the same half inning.
class PublicViewingDetailUI : public LiveScorePanel {
public:
    void OnFrame() override;
    void OnDisable() override;

    // The two calls share no data through their parameters: ShowFetched gets an id and not the
    // reply, so the reply has to be stored elsewhere by the time it runs.
    ServerAnswer Fetch(int64_t gameId) override;
    void ShowFetched(int64_t gameId) override;
    int64_t GetGameId() const override { return m_gameId; }

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    // The list holds widgets and the two layout numbers. The running state, from m_gameId on, is
    // not in it.
    FIELDS_OF(LiveScorePanel, m_ScoreBoardUI, m_DateStadium, m_BottomScrollView, m_DragScroll,
              m_InningHistory, m_InningHistoryScroll, m_InningHistoryTopButton,
              m_InningHistoryBottomButton, m_InningHistorySelectCursol, m_InningHistoryLeft,
              m_InningHistoryRight, m_CurrentLeftPlayer, m_CurrentRightPlayer, m_PitchingParent,
              m_PitchingHistory, m_PitchingCourse, m_BatterLeft, m_BatterRight, m_BatterModel,
              m_CountView, m_Inning, m_Runner, m_AtBatResult, m_CurrentScore, m_TopTeamPlayerInfo,
              m_BottomTeamPlayerInfo, m_CommentUI, m_CommentPanel, m_CommentButton, m_ButtonLeft,
              m_ButtonTeamLeft, m_ButtonRight, m_ButtonTeamRight, m_Ball, m_TeamSpace, m_ChatHeight)

private:
    using Game = PublicViewing::DetailGameData;
    // Names one half of an inning. Equality compares both members, so the top and the bottom of
    // the 3rd are different halves although the number is the same.
    struct Half {
        int inning = 0;
        bool top = true;
        bool operator==(const Half&) const = default;
    };
    /// What the last drawing showed.
    struct Shown {
        // Held by value, so the old state can still be compared after the game's data has been
        // replaced.
        PublicViewing::GameInfo info;
        int homeRuns = 0, visitRuns = 0;
    };

    void Init();
    // ShowState, ShowRunners and ShowAtBat take an animation flag as well. ShowTeams, ShowPlayers
    // and ShowPitches have none, so a caller cannot ask them for a drawing without movement.
    void Setup(bool bAnimation, bool bRefreshInning);
    void ShowTeams(const Game& game);
    void ShowPlayers(const Game& game);
    void ShowState(const Game& game, bool bAnimation);
    void ShowRunners(const Game& game, bool bAnimation);
    void PulseCount(const Game& game);
    void ShowPitches(const Game& game);
    void ShowAtBat(const Game& game, bool bAnimation);
    void LayOut(const Game& game, bool refresh);

    void ShowInning(const Game& game);
    // A Half and not a bare inning number, since the top and bottom halves have separate lists of
    // buttons.
    void SelectInning(Half half);
    void ScrollTo(Half half);
    Ref<SpriteView> ButtonOf(Half half) const;

    Routine Poll();

    Routine PostComment(bool isHome);
    Routine WaitEnableChatButton();
    void EnabledChatButton(bool enabled);
    void ShowComments(bool isShown);

    Need<PublicViewingScoreBoradUI> m_ScoreBoardUI;
    Need<Label> m_DateStadium;
    Need<ScrollView> m_BottomScrollView;
    Need<Widget> m_DragScroll;  // as high as all that scrolls
    Need<PublicViewingInningHistory> m_InningHistory;
    Need<ScrollView> m_InningHistoryScroll;
    std::vector<Ref<SpriteView>> m_InningHistoryTopButton, m_InningHistoryBottomButton;
    Need<Node> m_InningHistorySelectCursol;
    Need<SpriteView> m_InningHistoryLeft, m_InningHistoryRight;
    Need<PublicViewingCurrentPlayerUI> m_CurrentLeftPlayer, m_CurrentRightPlayer;  // home, visitors
    Need<Node> m_PitchingParent;  // the field and the pitches, once the game has begun
    Need<PublicViewingPitchingHistoryUI> m_PitchingHistory;
    Need<PublicViewingPitchingCourseUI> m_PitchingCourse;
    Need<Node> m_BatterLeft, m_BatterRight;
    Need<PublicViewingBatterModel> m_BatterModel;
    Need<PublicViewingCount> m_CountView;
    Need<Label> m_Inning;
    Need<PublicViewingRunners> m_Runner;
    Need<Label> m_AtBatResult;
    Need<PublicViewingAtBatInfo> m_CurrentScore;
    Need<PublicViewingTeamPlayersInfoUI> m_TopTeamPlayerInfo, m_BottomTeamPlayerInfo;
    Need<PublicViewingCommentUI> m_CommentUI;
    Need<Panel> m_CommentPanel;
    Need<SpriteView> m_CommentButton, m_ButtonLeft, m_ButtonTeamLeft, m_ButtonRight,
        m_ButtonTeamRight;
    Need<PublicViewingBall> m_Ball;
    float m_TeamSpace = 24;
    float m_ChatHeight = 64;  // below the game, for the newest messages

    int64_t m_gameId = 0;  // 0 while closed
    // Empty until something has been stored, which tells a first drawing from one that has a
    // predecessor to compare with.
    std::optional<Shown> m_cacheDataInfo;
    double m_prevTime = -1;
    // Starts at 0, below the first number that the pitching views give a pitch, which is 1.
    int m_pitchSeq = 0;
    // The batter belongs to the key: two batters in a row with the same result still make two
    // different pairs.
    std::pair<int, int> m_prevAtBatData;  // the result that was shown, and its batter
    float m_DBRequestTime = 0;            // seconds until the next request; 0: none is due
    float m_fIntervalChat = 3;
    // Begins as the top of inning 0, which matches no inning that is played.
    Half m_inningShown;
    bool m_bCurViewInningHistory = true;  // the plays follow the game
    bool m_bCommentView = true;
};

}  // namespace game
