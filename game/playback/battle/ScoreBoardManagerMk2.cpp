/*
 * Writes the runs of each half into the cells of the line score and slides the strip to the left.
 * The cell written last is the one the movement aims at: each frame takes its distance from the
 * centre and sets the speed by it. The right end watches its own position and stops the strip for
 * good through SetDidArriveAtTerminal. Init has to run before the strip may move, since the speed
 * depends on the BattleManager it stores.
 */
#include "game/playback/battle/ScoreBoardManagerMk2.h"

#include "engine/core/Time.h"
#include "game/app/Debug.h"
#include "game/playback/battle/BattleManager.h"
#include "game/resources/AssetBundleManager.h"

namespace game::Playback {

COMPONENT(ScoreBoardManagerMk2)
COMPONENT(ScoreBoardRightEndController)

void ScoreBoardManagerMk2::Init(const MatchResult& match, const BattleManager& owner) {
    m_battleMan = &owner;
    m_rightEnd->SetOwner(*this);
    SetupTeam(match);
    for (const Cells* row : {&NumSpriteListTop, &NumSpriteListBottom}) {
        // Cells appear one by one, as AddScore writes to them.
        for (const auto& cell : *row) cell->Owner().SetActive(false);
    }
}

void ScoreBoardManagerMk2::SetupTeam(const MatchResult& match) {
    for (int side = 0; side < 2; ++side) {
        const TeamData& team = match.TeamDataList[side];
        const auto& label = side == 0 ? m_teamTextTop : m_teamTextBottom;
        label->SetText(team.Name);
        if (side == match.MyOffenceOrder) label->SetColour(Colour::Yellow);
        const auto icon = AssetBundleManager::order()->Load<Texture>(
            AssetBundleId::COMMON2016, fmt::format("TeamIcon{:02}b", team.Id));
        (side == 0 ? m_teamIconTop : m_teamIconBottom)->SetTexture(icon);
    }
}

Ref<toolkit::SpriteView> ScoreBoardManagerMk2::CellOf(int inning, int topBottom) const {
    const Cells& row = topBottom == 0 ? NumSpriteListTop : NumSpriteListBottom;
    // A row may have fewer cells than there are innings, so both limit the index. An inning
    // outside the match logs two errors, a cell that is lacking only the second.
    const int most = std::min<int>(MatchResult::Innings, row.size());
    if (inning >= 1 && inning <= most) return row[inning - 1];
    if (inning < 1 || inning > MatchResult::Innings) {
        Debug::LogError("inning [{}] is out of range. It must be 1~9.", inning);
    }
    Debug::LogError("Failed to obtain score number...  inning : {}, topbottom : {}.", inning,
                    topBottom);
    return nullptr;
}

void ScoreBoardManagerMk2::AddScore(int score, int inning, int topBottom, bool isNoAttack) {
    const auto cell = CellOf(inning, topBottom);
    if (!cell) return Debug::LogError("AddScore : Failed to get score sprite.");
    cell->Owner().SetActive(true);
    // CellOf has checked the inning by now, so the index is within the grid. Runs add up within a
    // half: 2 and then 1 show as 03.
    int& runs = m_scoreArray[inning - 1][topBottom];
    runs += score;
    cell->SetSprite(isNoAttack ? "batsu" : fmt::format("{:02}", runs));
    m_currentScore = cell;
}

void ScoreBoardManagerMk2::SetScore(int score, int inning, int topBottom) {
    const auto cell = CellOf(inning, topBottom);
    if (!cell) return;
    // The counted runs stay as they are, so a later AddScore to this cell writes its own total
    // over this score.
    cell->SetSprite(fmt::format("{:02}", score));
    m_currentScore = cell;
}

// Adds to what is counted, so it needs a board that hasn't counted any runs yet.
void ScoreBoardManagerMk2::Restore(const MatchProgress& progress) {
    for (int inning = 1; inning <= progress.Inning; ++inning) {
        for (int half = 0; half < 2; ++half) {
            AddScore(progress.ScoreArray[inning - 1][half], inning, half, false);
        }
    }
    Owner().SetLocalPosition(progress.ScoreBoardPos);
}

void ScoreBoardManagerMk2::OnFrame() {
    if (m_canMove && !m_didArriveAtTerminal) MoveScoreBoard(Time::Delta());
}

void ScoreBoardManagerMk2::MoveScoreBoard(float seconds) {
    float rate = 1;
    // Both stand below the same screen: its units, however large the window is.
    if (m_currentScore) {
        const Node& screen = *Owner().Parent();
        const float distance = screen.ToLocal(m_currentScore->Owner().Position()).x -
                               screen.ToLocal(m_centerObj->Position()).x;
        // The strip slows down as the cell nears its resting place. With a width of 85, a cell 85
        // right of the centre gives rate 2, one at the centre 1, one 42.5 left of it 0.5, and from
        // 85 left on it is 0. Without a cell the rate stays 1.
        rate = distance <= -m_cellWidth ? 0 : distance / m_cellWidth + 1;
    }
    Vec3 position = Owner().LocalPosition();
    // At rate 1 the strip covers MoveAmountX in one batting time, whatever the frame rate.
    position.x -= rate * MoveAmountX * seconds / m_battleMan->BattingTime();
    Owner().SetLocalPosition(position);
}

void ScoreBoardRightEndController::OnFrame() {
    if (m_arrived || !m_owner) return;
    // Compares world positions, as the two nodes needn't have the same parent. Once true it stays
    // so, and the owner is told just once.
    m_arrived = Owner().Position().x < m_screenRightEndObj->Position().x;
    if (m_arrived) m_owner->SetDidArriveAtTerminal();
}

}  // namespace game::Playback
