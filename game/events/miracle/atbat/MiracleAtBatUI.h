#pragma once

#include <vector>

#include "game/batting/modes/BattingResultUI.h"
#include "game/ui/effects/CommonInfoUI.h"
#include "toolkit/Label.h"

namespace game {

/// The banner of a pitch, or of the strike-out, whose picture is the last one.
class MiracleHomerunBattingResultUI : public BattingResultUI {
public:
    void ShowHide(EBATTING_RESULT eResult, bool bOut, Action callback);
};

/// Around the at-bats of both events: the opening banner, the score board, the pause button.
class BattingMiracleHomerunUI : public UtilUIBase {
public:
    /// Lamps and scores.
    struct ScoreBoard {
        struct Moment {
            int scoreHome = 0, scoreVisitor = 0, inning = 0;
            bool isTop = false;
            std::vector<int> runners{};  // on these bases
            int balls = 0, strikes = 0, outs = 0;
        };

        void setParam(const Moment& moment);
        void SetStrikeCount(int count);

        FIELDS(m_lstBall, m_lstStrike, m_lstOut, m_lstDaiya, m_InningLabel, m_ScoreHome,
               m_ScoreVisitor)

    private:
        std::vector<Ref<Node>> m_lstBall, m_lstStrike, m_lstOut;
        std::vector<Ref<Node>> m_lstDaiya;  // first, second, third base
        Need<Label> m_InningLabel, m_ScoreHome, m_ScoreVisitor;
    };

    void Setup(Action onPause, int strikes);
    void StartAnimation(Action callback) { m_StartUI->ShowHide(std::move(callback)); }
    void SetStrikeCount(int count);
    void SetPauseButtonActive(bool active) { m_PauseButton->SetActive(active); }

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_StartUI, m_PauseButton, m_ScoreBoard)

private:
    Need<CommonInfoUI> m_StartUI;
    Need<Node> m_PauseButton;
    ScoreBoard m_ScoreBoard;
    Action m_onPause;
};

}  // namespace game
