#pragma once

#include "game/events/boardgame/MainScene.h"

namespace game::SugorokuGame {

/// For developers: asks any question of the quiz by its number. Released builds show nothing.
class QuizDebugGui : public Component {
public:
    static constexpr int QUIZ_ID_MIN = 1, QUIZ_ID_MAX = 9999;

    void OnDebugGui() override;

    FIELDS(m_MainScene, m_Fade)

private:
    bool CheckDebugable() const;
    void SetOpen(bool isOpen);
    void DrawMenu();
    Routine ShowQuiz();

    Need<MainScene> m_MainScene;
    Need<Node> m_Fade;  // behind the menu
    bool m_isOpen = false;
    RoutineHandle m_quiz;
    std::optional<Hold> m_touches;
    int m_quizId = QUIZ_ID_MIN;
};

}  // namespace game::SugorokuGame
