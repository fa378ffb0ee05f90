#pragma once

#include <vector>

#include "game/playback/battle/MatchResult.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::Playback {

class BattleManager;
class ScoreBoardRightEndController;

/// The line score: a strip that moves to the left while the match runs, so that the cell of the
/// current half comes to rest one cell left of the middle. It stops when its right end is in sight.
class ScoreBoardManagerMk2 : public Component {
public:
    void OnFrame() override;

    void Init(const MatchResult& match, const BattleManager& owner);
    void AddScore(int score, int inning, int topBottom, bool isNoAttack);
    void SetNoAttack(int inning, int topBottom) { AddScore(0, inning, topBottom, true); }
    /// Shows it in place of what was counted. A hidden cell stays hidden.
    void SetScore(int score, int inning, int topBottom);

    void SetCanMove(bool canMove) { m_canMove = canMove; }
    void SetDidArriveAtTerminal() { m_didArriveAtTerminal = true; }

    // While the player bats in another scene

    const MatchProgress::ScoreGrid& GetScoreArray() const { return m_scoreArray; }
    Vec3 GetLocalPos() const { return Owner().LocalPosition(); }
    void Restore(const MatchProgress& progress);

    FIELDS(MoveAmountX, m_cellWidth, m_centerObj, m_teamIconTop, m_teamIconBottom, m_teamTextTop,
           m_teamTextBottom, NumSpriteListTop, NumSpriteListBottom, m_rightEnd)

private:
    using Cells = std::vector<Ref<toolkit::SpriteView>>;

    void SetupTeam(const MatchResult& match);
    Ref<toolkit::SpriteView> CellOf(int inning, int topBottom) const;
    void MoveScoreBoard(float seconds);

    float MoveAmountX = 4;  // in a step of the match
    float m_cellWidth = 85;
    Need<Node> m_centerObj;  // a cell comes to rest left of it
    Need<toolkit::PictureView> m_teamIconTop, m_teamIconBottom;
    Need<toolkit::Label> m_teamTextTop, m_teamTextBottom;
    Cells NumSpriteListTop, NumSpriteListBottom;
    Need<ScoreBoardRightEndController> m_rightEnd;

    Ref<const BattleManager> m_battleMan;
    MatchProgress::ScoreGrid m_scoreArray{};
    Ref<toolkit::SpriteView> m_currentScore;  // the cell that was written last
    bool m_canMove = false;
    bool m_didArriveAtTerminal = false;
};

/// The right end of the strip.
class ScoreBoardRightEndController : public Component {
public:
    void OnFrame() override;

    void SetOwner(ScoreBoardManagerMk2& owner) { m_owner = &owner; }

    FIELDS(m_screenRightEndObj)

private:
    Need<Node> m_screenRightEndObj;
    Ref<ScoreBoardManagerMk2> m_owner;
    bool m_arrived = false;
};

}  // namespace game::Playback
