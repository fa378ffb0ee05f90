#pragma once

#include "game/playback/battle/BSOController.h"
#include "game/playback/battle/BattleHeaderController.h"
#include "game/playback/battle/OrderController.h"
#include "game/playback/battle/RichScoresController.h"
#include "game/playback/battle/ScoreBoardManagerMk2.h"
#include "game/ui/UtilUIBase.h"

namespace game::Playback {

/// Switches between watching and hurrying through.
class BattleSkipButtonConroller : public Component {
public:
    void Init(BattleManager& owner, bool isSkip);
    void ToggleSkip();

private:
    void ChangeButtonDisplay();

    Ref<BattleManager> m_battleMan;
    bool m_isSkip = false;
};

/// The way out at the end; it pulses.
class BackButtonController : public Component {
public:
    void OnFrame() override;
    void OnTouch();
    /// Leaves for the page that the application shows next.
    static void Leave();
};

/// What lies over the field of a match. The player's team is always on the left.
class BattleUI : public UtilUIBase {
public:
    void Init(BattleManager& owner, const MatchResult& match);
    /// After a play.
    void UpdateGUIs(MatchResult& match, bool showsFinalScores);
    void OnInningChanged(const MatchResult& match);
    void HideSkipButton() { m_skipCon->Owner().SetActive(false); }

    // While the player bats in another scene
    void Store(MatchProgress& progress) const;
    void Restore(const MatchResult& match);

    void OnClickMisc(const Ref<Node>& obj) override;

    const Need<ScoreBoardManagerMk2>& ScoreBoard() const { return m_scoreBoardCon; }

    FIELDS(m_runnerCon, m_bsoCon, m_headerCon, m_teamLogoLeft, m_teamLogoRight, m_leftCurrentOrder,
           m_rightCurrentOrder, m_richScoreCon, m_scoreBoardCon, m_leftOffenceCon,
           m_rightOffenceCon, m_skipCon, m_leftOrderCon, m_rightOrderCon, m_backButtonCon)

private:
    void MoveCurrentOrderPlateToPitcher(const MatchResult& match);
    void ShowCell(const MatchResult& match, bool showsFinalScores);

    Need<RunnerCountController> m_runnerCon;
    Need<BSOController> m_bsoCon;
    Need<BattleHeaderController> m_headerCon;
    Need<SpriteView> m_teamLogoLeft, m_teamLogoRight;
    Need<CurrentOrderPlate> m_leftCurrentOrder, m_rightCurrentOrder;
    Need<RichScoresController> m_richScoreCon;
    Need<ScoreBoardManagerMk2> m_scoreBoardCon;
    Need<OffenceOrderController> m_leftOffenceCon, m_rightOffenceCon;
    Need<BattleSkipButtonConroller> m_skipCon;
    Need<OrderController> m_leftOrderCon, m_rightOrderCon;
    Need<BackButtonController> m_backButtonCon;
};

}  // namespace game::Playback
