/*
 * Carries a throw from the slots a ball breaks, through its recorded result and score, to the
 * server's reply. m_Data holds the game's fixed panels and rules, m_Status the changing board and
 * m_ScoreInfo the running counts; most methods take ids from the status and look them up in the
 * data. Init must run first, since the data and the status are empty until then. In a turn,
 * DecidePitchingResults turns the slots marked in the status into a result, and
 * SendServerPitchingResult then reports the last result recorded.
 */
#include "game/events/panelpitching/StruckoutManager.h"

#include <algorithm>
#include <set>

#include "game/app/BrokenOffPlays.h"
#include "game/app/SceneType.h"
#include "game/data/PlayerPrefsUtils.h"
#include "game/events/panelpitching/DBRequestStruckout.h"
#include "game/events/panelpitching/StruckoutTopData.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/net/OpenPlays.h"
#include "game/ui/Ask.h"

namespace game::Struckout {

COMPONENT(StruckoutManager)

namespace {

const OpenPlays s_openPlays{StruckoutManager::PITCHING_RESULT_PLAYER_PREFS_KEY};

}  // namespace

// The start

Routine StruckoutManager::Init(std::shared_ptr<const StruckoutData> data) {
    m_Data = std::move(data);
    m_Status.emplace(m_Data->MaxPanelId(), static_cast<int>(m_Data->Pitchers.size()));
    m_ScoreInfo = {};
    // Each restored throw refills the board, and the next one is matched against the board this
    // leaves, so the list has to be in throwing order.
    for (const PitchingResult& result : m_Data->Restore) Restore(result);
    const int next = m_Status->CalcCurrentPitcherIndexFromPitchingResult();
    m_Status->currentPitcherIndex = next;
    const auto saved =
        PlayerPrefsUtils::GetObject<PitchingResult>(PITCHING_RESULT_PLAYER_PREFS_KEY);
    // The saved throw is replayed only if its turn is the next one due and still open. With turns
    // 0 to 3 restored, next is 4: a saved throw of turn 4 is played and sent, one of turn 3 is
    // already known and is dropped. After the last pitcher next stays on his turn, which is
    // filled, so the second test keeps his throw from being sent twice.
    const bool isMissing =
        saved && saved->OrderIndex == next && !m_Status->PitchingResults[static_cast<size_t>(next)];
    if (isMissing && !m_TutorialMode) {
        Restore(*saved);
        co_await SendServerPitchingResult();
        // The index moves on only after the send, which in test mode reads it to tell whether the
        // game is over.
        m_Status->currentPitcherIndex = m_Status->CalcCurrentPitcherIndexFromPitchingResult();
    }
    // Restoring leaves the slots of the last replayed throw in this list. They have been refilled
    // since, so keeping them would mark fresh panels as broken.
    m_Status->WillBeDestroyedPanelIndexs.clear();
    ForgetSavedThrow();
}

// Scores the ids that RestorePanelStatus found on the board, not those in the result passed in. A
// turn that is out of range or already filled comes back as nothing and isn't counted.
void StruckoutManager::Restore(const PitchingResult& result) {
    const auto restored = m_Status->RestorePanelStatus(result);
    if (!restored) return;
    m_ScoreInfo.AddResult(m_Data->Pitcher(restored->OrderIndex), restored->OrderIndex,
                          m_Data->GetPanelDatas(restored->DestroyedPanelIds));
}

void StruckoutManager::ForgetSavedThrow() {
    Settings::Delete(PITCHING_RESULT_PLAYER_PREFS_KEY);
    Settings::Flush();
}

// The pitcher on the mound

const StruckoutPitcher& StruckoutManager::CurrentPitcherData() const {
    return m_Data->Pitcher(m_Status->currentPitcherIndex);
}

bool StruckoutManager::IsLeftHand() const {
    return CurrentPitcherParam().Type() == PitcherParam::PitcherType::LEFT_HAND;
}

int StruckoutManager::CurrentPitcherParameterStage(ParameterKind kind) const {
    return m_Data->CalcPitcherParameterStage(m_Status->currentPitcherIndex, kind);
}

// Stages run from small to large and decide both the panel's size and how IsEnablePanelHit treats
// it. Three kinds have a fixed stage whoever pitches: a NORMAL panel is at stage 2, so its size is
// 0.775. The others depend on the present pitcher's parameter.
int StruckoutManager::CurrentPitcherPanelStage(PanelKind kind) const {
    if (kind == PanelKind::NORMAL) return 2;
    if (kind == PanelKind::ITEM || kind == PanelKind::BOMB) return 3;
    return CurrentPitcherParameterStage(EnumExtention::ToParameterKind(kind));
}

float StruckoutManager::CurrentPitcherPanelSize(PanelKind kind) const {
    const int stage = CurrentPitcherPanelStage(kind);
    return stage <= 1 ? 0.65f : stage == 2 ? 0.775f : 0.95f;
}

// Sizes are stored at the numeric value of their PanelKind. The hit test reads this table, so it
// has to be filled again whenever the pitcher changes.
void StruckoutManager::ReflectPanelSize() {
    auto& sizes = m_Status->KindToPanelSize;
    for (size_t i = 0; i < sizes.size(); ++i) {
        sizes[i] = CurrentPitcherPanelSize(static_cast<PanelKind>(i));
    }
}

int StruckoutManager::GetCurrentPitcherIndexBonusRate() const {
    return m_Data->ScoreSetting.GetPitcherIndexBonusScore(m_Status->currentPitcherIndex);
}

// A new speed is drawn on every call, but the status returns the first one it was given until it
// is reset, so repeated calls in a turn agree.
int StruckoutManager::DecideClosingCircleSpeed() {
    return m_Status->DecideClosingCircleSpeed(m_Data->Stage.GetRandomScalingSpeed());
}

// His throw

std::vector<int> StruckoutManager::GetDestroyedPanelIndexs(Vec2 course) {
    PanelBoard::Panels panels;
    std::ranges::copy(GetStruckoutPanelDatas(), panels.begin());
    std::vector<int> broken = PanelBoard::Hit(course, panels, m_Status->KindToPanelSize);
    const PanelBoard::Explosions explosions = PanelBoard::Explode(broken, panels);
    broken.insert(broken.end(), explosions.broken.begin(), explosions.broken.end());
    std::ranges::sort(broken);
    auto& blasts = m_Status->WillBeKaboomedPanelIndexes;
    blasts = explosions.broken;
    std::ranges::sort(blasts);
    // The bombs go in after the sort, so this list isn't in order as a whole: blasts on 5 and 1
    // from a bomb on 4 give 1, 5, 4. It is replaced on each call.
    blasts.insert(blasts.end(), explosions.bombs.begin(), explosions.bombs.end());
    return broken;
}

// Reads the blasts noted by GetDestroyedPanelIndexs, so it must be asked about the slots of the
// latest call. The smallest panel among them decides, and any blast lets the whole throw pass.
bool StruckoutManager::IsEnablePanelHit(const std::vector<int>& slots) const {
    if (slots.empty() || !m_Status->WillBeKaboomedPanelIndexes.empty()) return true;
    int lowest = 3;
    for (const int slot : slots) {
        const auto id = m_Status->StruckoutPanelIds.at(static_cast<size_t>(slot));
        lowest = std::min(lowest, CurrentPitcherPanelStage(m_Data->GetPanelData(id).Kind));
    }
    if (lowest <= 1) return slots.size() == 1;
    if (lowest >= 3 || slots.size() == 1) return true;
    // At stage 2 at most two panels may break together. Slots 4 and 5 are 1 apart and pass; 2 and
    // 4, or 0 and 4, are 2 and 4 apart and don't. The slots must be in rising order, or the
    // difference would be negative and slip past the test.
    const int apart = slots.back() - slots.front();
    return slots.size() == 2 && apart != 2 && apart != 4;
}

// Call it once a throw, before the refill: the ids are read from the slots still on the board, and
// a second call would add to the score counts again.
void StruckoutManager::DecidePitchingResults() {
    const int index = m_Status->currentPitcherIndex;
    const PitchingResult result{index, m_Status->WillBeDestroyedPanelIds()};
    if (!m_TutorialMode) {
        // Written and flushed before anything changes in memory, so that Init finds the throw
        // after a crash.
        PlayerPrefsUtils::SetObject(PITCHING_RESULT_PLAYER_PREFS_KEY, result);
        Settings::Flush();
    }
    m_Status->PitchingResults.at(static_cast<size_t>(index)) = result;
    // The panels are read back from the last recorded result, so this must follow the assignment
    // above.
    m_ScoreInfo.AddResult(CurrentPitcherData(), index, CurrentPitchingBreakingPanels());
    DecidePitchType();
}

/// Fast panels call for a straight.
void StruckoutManager::DecidePitchType() {
    const auto panels = CurrentPitchingBreakingPanels();
    const auto fast = std::ranges::count(panels, PanelKind::SPEED, &PanelData::Kind);
    const auto breaking = std::ranges::count(panels, PanelKind::CHANGE, &PanelData::Kind);
    // A tie, even with no such panels at all, gives RANDOM: two SPEED and one CHANGE make a
    // straight, one of each doesn't.
    m_CurrentPitchType = CurrentPitcherData().SelectPitchType(
        breaking < fast ? PitchingMode::STRAIGHT : PitchingMode::RANDOM);
}

std::vector<PanelData> StruckoutManager::CurrentPitchingBreakingPanels() const {
    const PitchingResult* last = m_Status->GetLastPitchingResult();
    return last ? m_Data->GetPanelDatas(last->DestroyedPanelIds) : std::vector<PanelData>();
}

// Combines the last result with the present pitcher, so it has to be asked before the turn passes
// on; afterwards the next pitcher's attributes and bonus rate would be applied.
int StruckoutManager::GetCurrentPitchingPoint() const {
    return StruckoutScoreInfo::GetScore(m_Data->ScoreSetting, CurrentPitcherData(),
                                        m_Status->currentPitcherIndex,
                                        CurrentPitchingBreakingPanels());
}

bool StruckoutManager::IsBreakingValidBonusPanel() const {
    return std::ranges::any_of(CurrentPitchingBreakingPanels(), [this](const PanelData& panel) {
        return CurrentPitcherData().WhetherHaveAttribute(panel.SpecialKind) &&
               m_Data->ScoreSetting.GetSpecialPanelScore(panel.SpecialKind) > 0;
    });
}

// Needs a recorded throw, because the last result is dereferenced. In test mode the server, whose
// reply otherwise sets WhetherFinishGame, isn't asked.
Routine StruckoutManager::SendServerPitchingResult() {
    if (StruckoutTopData::IsTestMode) {
        m_Status->WhetherFinishGame =
            m_Status->currentPitcherIndex == StruckoutStatus::PITCHER_NUM - 1;
        co_return;
    }
    // This is the total of the whole game so far, not the worth of this throw.
    const int point = m_ScoreInfo.GetCurrentScore(m_Data->ScoreSetting, true);
    // What the server refuses must not shut the player out for ever.
    const auto giveUp = [] {
        ForgetSavedThrow();
        StruckoutUtil::OnRecieveError();
    };
    const JSONElement reply =
        co_await Ask<DBRequestStruckoutPitchingPlay>(*m_Status->GetLastPitchingResult(), point,
                                                     m_Status->ControlResult)
            .DuringPlay()
            .OrElse(giveUp)
            .IfLost(&StruckoutUtil::OnRecieveError);
    World::Get<BrokenOffPlays>().Accept(SceneType::STRUCK_OUT);
    m_ResultData.emplace().Deserialize(reply);
    // Removed only once the reply has been read. The handler for a lost reply leaves the saved
    // throw alone, so the next Init can send it again.
    ForgetSavedThrow();
    m_Status->WhetherFinishGame = m_ResultData->finish;
}

// Panels

std::vector<PanelData> StruckoutManager::GetStruckoutPanelDatas() const {
    return m_Data->GetPanelDatas(m_Status->StruckoutPanelIds);
}

std::vector<PanelData> StruckoutManager::GetStackPanelDatas() const {
    return m_Data->GetPanelDatas(m_Status->StackPanelIds);
}

std::vector<PanelData> StruckoutManager::GetAfterChargedStruckoutPanelDatas() const {
    return m_Data->GetPanelDatas(m_Status->AfterChargedPanelIds());
}

std::vector<SpecialPanelKind> StruckoutManager::GetValidSpecialPanelKindList() const {
    // The set drops repeats and sorts, so each kind appears once, in the order of the enum.
    std::set<SpecialPanelKind> kinds;
    for (const auto& [id, panel] : m_Data->GetAllPanelDatas()) {
        if (PanelData::IsSpecialPanel(panel.SpecialKind)) kinds.insert(panel.SpecialKind);
    }
    return {kinds.begin(), kinds.end()};
}

}  // namespace game::Struckout
