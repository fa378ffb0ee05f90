/*
 * Plays a match back step by step. OnFrame counts down and calls NextStep, which stops the timer,
 * moves to the next play or half and shows it, after a cut-in if the play has one. When the
 * runners have arrived, FinishRunnerCallback books the runs and starts the timer again, so steps
 * don't overlap. A play index of -1 is the pause at the start of a half, in which the pitcher is
 * presented. Init comes before StartTimer; once m_bEnd is set, callbacks that come late leave the
 * playback alone.
 */
#include "game/playback/ReplayDriver.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "game/app/SoundCalls.h"
#include "toolkit/Panel.h"

namespace game {

namespace {

constexpr float PlayBallSeconds = 1.5f;
constexpr int StolenBase = 320, CaughtStealing = 321;

/// The place of a player in a list of line-up keys, or -1.
int IndexOf(const std::vector<int>& keys, int key) {
    const auto found = std::ranges::find(keys, key);
    return found == keys.end() ? -1 : static_cast<int>(found - keys.begin());
}

/// The base on which somebody stands after a play; 0: on none.
int BaseOf(const Baseball::Pennant::Detail& play, int key) {
    const int index = IndexOf(play.runnerLineup, key);
    // The two lists run in parallel but may differ in length. With keys {4, 7} and bases {1, 3},
    // key 7 stands on 3 and key 5 on none.
    const bool isKnown = index >= 0 && index < static_cast<int>(play.runner.size());
    return isKnown ? play.runner[index] : 0;
}

}  // namespace

void ReplayDriver::Init() {
    m_nInning = 0;
    m_nDetailIndex = -1;
    m_bTop = true;
    m_bEnd = false;
    m_bTimer = false;
    m_nCurScore = 0;
    m_nScore = {};
    // Done here for the first inning; NextPlay does it for the later ones.
    UpdateTotalMax(1);
    Board().Init();
    Board().SetButtonEnable(true);
    Board().HideGauge();
    m_EffectUI->Init();
    m_InfoUI->Get<Panel>()->SetEnabled(false);
}

void ReplayDriver::UpdateTotalMax(int inning) {
    const auto& battle = m_cData.battleData;
    for (int side = 0; side < 2; ++side) {
        // Starts at 1, so the scale stays above zero even if no player is found.
        int most = 1;
        const auto count = [&most](const Lineup* player) {
            if (player) most = std::max(most, player->GetTotalValue());
        };
        for (int key = 1; key <= 9; ++key) count(battle.Player(side, key));
        // The pitcher whom this side faces shares its scale, so that his bar and the batter's can
        // be compared. Batters up to 800 against a pitcher of 1000 give 1000.
        count(battle.Pitcher(1 - side, inning));
        m_nGaugeTotalMax[side] = most;
    }
}

bool ReplayDriver::IsWon() const {
    const auto& total = m_cData.battleData.total;
    // A draw counts as not won.
    return total[m_cData.UserSide()] > total[m_cData.OpponentSide()];
}

// Steps

void ReplayDriver::StartTimer() {
    m_bTimer = true;
    m_fWaitTime = m_fUpdateTime;
}

void ReplayDriver::OnFrame() {
    if (!m_bTimer || m_fWaitTime <= 0) return;
    m_fWaitTime -= Time::Delta();
    if (m_fWaitTime > 0) return;
    // With steps of 1 second, a frame 0.3 late makes the next wait 0.7. One 0.8 late is held to
    // 0.5, so steps never follow each other without a pause.
    const float late = std::min(-m_fWaitTime, m_fUpdateTime / 2);  // a slow phone catches up
    // Set before NextStep, which puts PlayBallSeconds in its place on the first step.
    m_fWaitTime = m_fUpdateTime - late;
    NextStep();
}

const std::vector<Baseball::Pennant::Detail>* ReplayDriver::Plays() const {
    const auto& halves = m_cData.battleData.detail[Attacking()];
    const auto found = halves.find(m_nInning);
    // Null is a half that wasn't played, which differs from an empty list of plays.
    return found == halves.end() ? nullptr : &found->second;
}

const Baseball::Pennant::Detail* ReplayDriver::GetCurDetail() const {
    const auto* plays = Plays();
    const bool isPlay =
        plays && m_nDetailIndex >= 0 && m_nDetailIndex < static_cast<int>(plays->size());
    return isPlay ? &(*plays)[m_nDetailIndex] : nullptr;
}

const Baseball::Pennant::Lineup* ReplayDriver::Batter(const Detail& play) const {
    return m_cData.battleData.Player(Attacking(), play.lineup);
}

void ReplayDriver::NextStep() {
    if (m_bEnd) return;
    // Off until this step is over. FinishRunnerCallback turns it on again after a play,
    // ShowCurDetail after presenting a pitcher.
    m_bTimer = false;
    // Inning 0 means not begun. The first step leaves the play index at -1, so it presents the
    // pitcher and no play.
    if (m_nInning == 0) {
        m_nInning = 1;
        SoundCalls::PlayBGMById(Music(), 1);
        m_InfoUI->Show(RegularTournament_ReplayInfo::SPRITE::PLAYBALL, nullptr);
        m_fWaitTime = PlayBallSeconds;
        ShowHalf();
    } else {
        NextPlay();
    }
    const Detail* play = GetCurDetail();
    if (!play || !ShowCutIn(*play)) ShowCurDetail();
}

void ReplayDriver::NextPlay() {
    ++m_nDetailIndex;
    const auto* plays = Plays();
    if (plays && m_nDetailIndex < static_cast<int>(plays->size())) return;

    // A half without plays never gets to FinishRunnerCallback, which writes the score otherwise,
    // so its 0 is written here.
    if (plays && plays->empty()) Board().SetBoradScore(m_nInning, m_bTop, 0);
    m_nDetailIndex = -1;
    m_nCurScore = 0;
    // The top of the 3rd is followed by the bottom of the 3rd, and that by the top of the 4th.
    if (!m_bTop) ++m_nInning;
    m_bTop = !m_bTop;
    // Looks at the half just moved to, so it must follow the two lines above.
    m_bEnd = !Plays();
    if (!m_bEnd && m_bTop) UpdateTotalMax(m_nInning);
    Board().HideGauge();
    ShowHalf();
}

void ReplayDriver::ShowHalf() {
    // The bases are empty and nobody is out when a half begins. Otherwise FindTargets would move
    // runners of the other team.
    m_prevRunner.clear();
    m_prevRunnerLineup.clear();
    m_prevOutCount = m_prevEventNo = 0;
    Board().SetHighLightInning(Pennant_ReplayUI_Base::GetInningString(m_nInning, m_bTop));
    Board().SetAttackLeft(IsLeftAttack());
    Board().SetNextBatterPos(!IsLeftAttack(), Pennant_ReplayUI_Base::PitcherRow);
}

bool ReplayDriver::ShowCutIn(const Detail& play) {
    using enum RegularTournament_ReplayInfo::SPRITE;
    if (!play.action) return false;
    // A hit shows the batter, a strikeout the pitcher in the field. For other plays, or an unknown
    // player, the result is false and the caller shows the play at once.
    const Lineup* player = play.IsHit()        ? Batter(play)
                           : play.IsStrikOut() ? m_cData.battleData.Pitcher(Fielding(), m_nInning)
                                               : nullptr;
    if (!player) return false;
    if (play.IsHit()) {
        const auto onEnd = [this] {
            // Looked up again when the cut-in ends, since the state may have changed by then.
            const Detail* shown = GetCurDetail();
            if (!m_bEnd && shown) OnHitCutInEnd(*shown);
        };
        m_EffectUI->Show(!m_bTop, *player, m_SE_TimelyHit_CI, Bind(this, onEnd));
    } else {
        const auto onEnd = [this] {
            if (!m_bEnd) ShowCurDetail();
        };
        // In the top half the home team is in the field, so its pitcher comes in from the home
        // side; for a hit it is the other way round.
        m_EffectUI->Show(m_bTop, *player, m_SE_Strikeout_CI, Bind(this, onEnd));
        m_InfoUI->Show(STRIKEOUT, nullptr);
    }
    return true;
}

void ReplayDriver::OnHitCutInEnd(const Detail& play) {
    using enum RegularTournament_ReplayInfo::SPRITE;
    const bool isHomeRun = play.GetEventOnBase() == Pennant_ReplayUI_Base::Home;
    ShowCurDetail();
    m_InfoUI->Show(isHomeRun ? HOMERUN : TIMELIYHIT, nullptr);
}

void ReplayDriver::ShowCurDetail() {
    // Three cases: the end, a play, or the start of a half. The last has no runners to wait for,
    // so it starts the timer itself.
    if (m_bEnd) return ShowGameSet();
    const Detail* play = GetCurDetail();
    if (play) return ShowPlay(*play);
    ShowPitcher();
    m_bTimer = true;
}

void ReplayDriver::ShowGameSet() {
    Board().SetHighLightInning("試合終了");
    // The team that bats second had no ninth inning to play, so the board gets a mark there
    // instead of a number.
    if (!m_cData.battleData.detail[1].contains(9)) Board().SetBoradBatsu();
    Board().ResetSpeed();
    Board().SetButtonEnable(false);
    m_InfoUI->Show(RegularTournament_ReplayInfo::SPRITE::GAMESET, [this] { OnGameSet(); });
}

void ReplayDriver::Stop() {
    // NextStep and the callbacks check this flag. Unlike Skip, this shows no result.
    m_bEnd = true;
    m_EffectUI->Init();
}

void ReplayDriver::Skip() {
    if (m_bEnd) return;
    // Set before EndPlay, so that a runner callback coming from there would neither add runs nor
    // start the timer.
    m_bEnd = true;
    m_bTimer = false;
    Board().EndPlay();
    m_EffectUI->Init();
    const auto& score = m_cData.battleData.score;
    // Takes the final score from the data, because m_nScore holds only the runs shown so far.
    Board().SetAllScore(score[0], score[1]);
    // With m_bEnd set this goes straight to ShowGameSet. The check at the top keeps that from
    // happening twice.
    ShowCurDetail();
}

// Plays

void ReplayDriver::ShowPitcher() {
    Board().ResetCountAndRunner();
    const auto& battle = m_cData.battleData;
    if (const Lineup* pitcher = battle.Pitcher(Fielding(), m_nInning)) {
        // The scale is that of the attacking side, in which UpdateTotalMax has counted this
        // pitcher.
        Board().SetPitcher(*pitcher, !IsLeftAttack(), m_nGaugeTotalMax[Attacking()]);
        const int key = battle.PitcherKey(Fielding(), m_nInning);
        // His line in the member list changes only when another pitcher takes over; the first
        // inning has none before it to compare with.
        if (m_nInning > 1 && key != battle.PitcherKey(Fielding(), m_nInning - 1)) {
            Board().SetPitcherMember(*pitcher, !IsLeftAttack(), true);
        }
    }
    Board().SetInvisibleRunner();
}

void ReplayDriver::ShowPlay(const Detail& play) {
    const bool left = IsLeftAttack();
    // After a steal or an attempt the same batter is still up, so he isn't set again.
    // m_prevEventNo must still be that of the play before.
    if (m_prevEventNo != StolenBase && m_prevEventNo != CaughtStealing) {
        if (const Lineup* batter = Batter(play)) {
            Board().SetBatter(*batter, left, m_nGaugeTotalMax[Attacking()]);
        }
        Board().SetNextBatterPos(left, play.lineup - 1);
    }

    // FindTargets compares this play with the former one, so the m_prev fields may change only
    // after this call.
    Board().ShowRunnerResult(play, FindTargets(play), m_ReaultDelay,
                             [this] { FinishRunnerCallback(); });
    Board().ShowCurCount(play);
    m_prevRunner = play.runner;
    m_prevRunnerLineup = play.runnerLineup;
    m_prevOutCount = play.outCount;
    m_prevEventNo = play.eventNo;

    if (play.IsStrikOut()) Board().AddStrikeOutCount(!left);
    if (play.IsHit()) Board().AddHitCount(left, play.lineup - 1);
    PlaySE(play.IsStrikOut()             ? m_SE_Strikeout
           : play.IsHit()                ? m_SE_Hit
           : play.IsFourBallOrDeadBall() ? m_SE_FourBall
                                         : m_SE_MisHit);
}

Pennant_ReplayUI_Base::Targets ReplayDriver::FindTargets(const Detail& play) const {
    // Index 0 is the batter, 1 to 3 the runner who started from that base. A value above 0 is the
    // base he gets to, a negative one an out on the way to base -value, and 0 no move to show.
    Pennant_ReplayUI_Base::Targets targets{play.GetEventOnBase()};
    int outs = play.outCount - m_prevOutCount;
    if (targets[0] < 1 && !play.IsSteal()) {
        if (const int base = BaseOf(play, play.lineup)) {
            targets[0] = base;  // he has reached it after all
        } else {
            // The batter is on no base, so one of the outs is his and only the rest can belong to
            // runners.
            --outs;
        }
    }
    std::array<bool, 4> isGone{};  // by base: who stands on none any more
    const size_t runners = std::min(m_prevRunner.size(), m_prevRunnerLineup.size());
    for (size_t i = 0; i < runners; ++i) {
        const int from = m_prevRunner[i];
        if (from < 1 || from > 3) continue;
        targets[from] = BaseOf(play, m_prevRunnerLineup[i]);
        isGone[from] = targets[from] == 0;
    }

    // The runs are those of the men nearest to home, the outs those of the men behind them.
    const bool isOver = play.outCount == 3;  // such a play names nobody who is left on base
    int runs = play.addScore;
    for (int from = 3; from >= 1; --from) {
        // With no runs left, a missing runner still goes home if nobody else is out and the half
        // goes on, since he can't have vanished otherwise. Example: men on 1 and 3 are gone, one
        // run, and one out remains after the batter's. The man from 3 scores, the man from 1 is
        // left for the next loop.
        if (!isGone[from] || (runs <= 0 && (isOver || outs != 0))) continue;
        targets[from] = Pennant_ReplayUI_Base::Home;
        isGone[from] = false;
        --runs;
    }
    for (int from = 1; from <= 3; ++from) {
        // On the third out, men without an out of their own are merely left on base and keep 0. In
        // the example above the man from 1 gets -2: out at second.
        if (!isGone[from] || (isOver && outs <= 0)) continue;
        targets[from] = -(from + 1);
        --outs;
    }
    return targets;
}

void ReplayDriver::FinishRunnerCallback() {
    const Detail* play = GetCurDetail();
    // Skip or Stop may have come while the runners were moving; then nothing is booked.
    if (m_bEnd || !play) return;
    m_bTimer = true;
    Board().UpdateView(play);
    if (play->addScore > 0) {
        m_nScore[Attacking()] += play->addScore;
        const std::string text = HighLight(*play);
        if (!text.empty()) {
            // The user's score comes first, whichever side bats first.
            const std::string line = fmt::format("{} {}-{}", text, m_nScore[m_cData.UserSide()],
                                                 m_nScore[m_cData.OpponentSide()]);
            Board().ShowHighLight(m_nInning, m_bTop, IsLeftAttack(), line, false);
        }
    }
    // The third out writes the score too, so that a half without runs gets its 0. m_nCurScore sums
    // up the half: 2 runs and then 1 give 3.
    if (play->addScore > 0 || play->outCount == 3) {
        m_nCurScore += play->addScore;
        Board().SetBoradScore(m_nInning, m_bTop, m_nCurScore);
    }
}

std::string ReplayDriver::HighLight(const Detail& play) const {
    const Lineup* player = Batter(play);
    const std::string batter = player ? player->profile.name + " " : "";
    if (play.IsHit()) {
        switch (play.GetEventOnBase()) {
            case 1:
                return batter + "タイムリーヒット!";
            case 2:
                return batter + "タイムリーツーベース!";
            case 3:
                return batter + "タイムリースリーベース!";
            default:
                break;
        }
        const int runs = play.addScore;
        // Four runs are a grand slam, 2 or 3 are named by their number, and a single run gets no
        // prefix.
        const std::string kind = runs == 4 ? "満塁" : runs > 1 ? std::to_string(runs) + "ラン" : "";
        return batter + kind + "ホームラン!";
    }
    // The caller asks only about plays that brought runs, so a walk here has forced one in.
    if (play.IsFourBallOrDeadBall()) return "押し出し" + play.GetEventString();
    if (play.IsSacrifice()) return batter + play.GetEventString();
    // Runs from other plays count, but get no highlight line.
    return "";
}

void ReplayDriver::PlaySE(const std::string& key) {
    if (!key.empty()) StartRoutine(PlayLater(key));
}

// Takes the key by value: the routine goes on after the caller has returned, when a reference
// might no longer be valid.
Routine ReplayDriver::PlayLater(std::string key) {
    // The same delay that ShowRunnerResult gets, so that sound and result belong together.
    co_await Seconds(m_ReaultDelay);
    SoundCalls::RestartSE(key);
}

}  // namespace game
