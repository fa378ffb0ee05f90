#pragma once

#include <array>
#include <optional>
#include <vector>

#include "game/livescore/LiveScorePanel.h"
#include "game/livescore/PublicViewingData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A banner over whatever runs: what has happened in the games that the player follows, one after
/// another. A tap opens the game.
class PublicViewingNoticeUI : public LiveScorePanel {
public:
    using Notice = PublicViewing::NoticeDetailData;

    void OnFrame() override;

    bool IsDue() const override;  // when the player wants to be told
    ServerAnswer Fetch(int64_t gameId) override;
    void ShowFetched(int64_t gameId) override;  // if there are new ones
    void Show(const PublicViewing::NoticeData& data);
    void Hide() override;
    void PlayInAnimation(Action callback) override;
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(LiveScorePanel, m_GameInfo, m_DetailText, m_CountText, m_ScoreParent, m_InGameParent,
              m_LeftTeamLogo, m_RightTeamLogo, m_LeftScore, m_RightScore, m_LeftOffenceBar,
              m_RightOffenceBar, m_Runner, m_Inning, m_ScoreBar, m_HidePosY, m_ShowTime)

private:
    /// From that number on; of the game that is on show nothing needs to be told.
    bool ShowNext(size_t index);
    void SetupData(const Notice& notice);
    int GetCurNoticeCount() const;

    Need<Label> m_GameInfo;  // when it starts
    Need<Label> m_DetailText, m_CountText;
    Need<Node> m_ScoreParent, m_InGameParent;
    Need<PictureView> m_LeftTeamLogo, m_RightTeamLogo;  // home, visitors
    Need<Label> m_LeftScore, m_RightScore;
    Need<SpriteView> m_LeftOffenceBar, m_RightOffenceBar;  // they bat
    std::vector<Ref<SpriteView>> m_Runner;                 // first, second, third
    Need<Label> m_Inning;
    Need<Node> m_ScoreBar;
    float m_HidePosY = 200;  // outside the screen
    float m_ShowTime = 5;    // seconds for each

    std::optional<double> m_requested;  // in real time
    std::vector<Notice> m_Data;         // a copy: the next reply writes over the list
    size_t m_CurDataIndex = 0;
    float m_curShowTime = 0;
    bool m_isShowing = false;
};

}  // namespace game
