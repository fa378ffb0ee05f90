#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/playback/Pennant_ReplayUI_Base.h"
#include "game/playback/RegularTournament_ReplayEffectUI.h"
#include "game/playback/RegularTournament_ReplayInfo.h"
#include "game/resources/AtlasManager.h"

namespace game {

/// Plays a match back on a board, a play at a time: who bats, who runs where, cut-ins, highlights,
/// the end. A replay derives from it, fills m_cData, calls Start, and StartTimer once the line-ups
/// have been shown.
class ReplayDriver : public Component {
public:
    using Action = std::function<void()>;
    using Detail = Baseball::Pennant::Detail;
    using Lineup = Baseball::Pennant::Lineup;
    using ReplayData = Baseball::Pennant::ReplayData;

    void OnWake() override { m_AtlasManager.LoadAtlas(); }
    void OnDestroy() override { m_AtlasManager.UnloadAtlas(); }
    void OnFrame() override;

    bool IsLeftAttack() const { return m_cData.UserSide() == Attacking(); }
    /// The play that shows; null before the first one of a half.
    const Detail* GetCurDetail() const;

    FIELDS(m_EffectUI, m_InfoUI, m_fUpdateTime, m_ReaultDelay, m_SE_TimelyHit_CI, m_SE_Strikeout_CI,
           m_SE_Hit, m_SE_FourBall, m_SE_MisHit, m_SE_Strikeout, m_AtlasManager)

protected:
    virtual Pennant_ReplayUI_Base& Board() const = 0;
    /// When the cut-in of a hit has ended. A match that the player finishes leaves here.
    virtual void OnHitCutInEnd(const Detail& play);
    virtual void OnGameSet() {}  // the board has announced the end
    virtual const char* Music() const { return "pennant_battle2"; }

    void Init();  // before the first play of m_cData
    /// The first step comes half a second later.
    void StartTimer();
    /// For good. A play that still runs is the last one.
    void Stop();
    /// To the end, with all scores.
    void Skip();
    /// The scale on which the batters of each side, and who pitches to them, are compared.
    const std::array<int, 2>& GaugeTotalMax() const { return m_nGaugeTotalMax; }
    void UpdateTotalMax(int inning);
    void ShowInfo(RegularTournament_ReplayInfo::SPRITE eType, Action callback) {
        m_InfoUI->Show(eType, std::move(callback));
    }
    /// More runs for the user's team; a tie is lost.
    bool IsWon() const;

    ReplayData m_cData;
    int m_nInning = 0;  // 0 before the first step
    bool m_bTop = true;
    bool m_bEnd = false;

private:
    int Attacking() const { return m_bTop ? 0 : 1; }
    int Fielding() const { return m_bTop ? 1 : 0; }
    const std::vector<Detail>* Plays() const;  // of the half; null when it wasn't played
    const Lineup* Batter(const Detail& play) const;

    void NextStep();
    void NextPlay();
    void ShowHalf();
    bool ShowCutIn(const Detail& play);
    void ShowCurDetail();
    void ShowGameSet();
    void ShowPitcher();
    void ShowPlay(const Detail& play);
    Pennant_ReplayUI_Base::Targets FindTargets(const Detail& play) const;
    void FinishRunnerCallback();
    std::string HighLight(const Detail& play) const;
    void PlaySE(const std::string& key);
    Routine PlayLater(std::string key);

    Need<RegularTournament_ReplayEffectUI> m_EffectUI;
    Need<RegularTournament_ReplayInfo> m_InfoUI;
    float m_fUpdateTime = 0.5f;   // seconds between two steps
    float m_ReaultDelay = 0.13f;  // by which result and sound follow a play
    std::string m_SE_TimelyHit_CI, m_SE_Strikeout_CI;
    std::string m_SE_Hit, m_SE_FourBall, m_SE_MisHit, m_SE_Strikeout;
    Baseball::AtlasManager m_AtlasManager;

    bool m_bTimer = false;
    float m_fWaitTime = 0;
    int m_nDetailIndex = -1;
    int m_nCurScore = 0;            // runs of this half
    std::array<int, 2> m_nScore{};  // so far
    std::array<int, 2> m_nGaugeTotalMax{};

    // After the play before
    std::vector<int> m_prevRunner, m_prevRunnerLineup;
    int m_prevOutCount = 0;
    int m_prevEventNo = 0;
};

}  // namespace game
