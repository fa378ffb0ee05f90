#pragma once

#include <optional>
#include <string>

#include "game/Game.h"
#include "game/ui/Ask.h"

namespace game::QuizBatting {

/// For developers: shortens camps, chooses questions, gives miles. Released builds show nothing.
class QuizBattingTopDebug : public Component {
public:
    INNER_ENUM(ShowDebugPage, Close = 0, Top, Option, Jitan, Quiz, Mile)

    void OnDebugGui() override;

private:
    void DrawTop();
    void DrawOption();
    void DrawJitan();
    void DrawQuiz();
    void DrawMile();
    /// Buttons that change a number by ±1, ±10 …
    void DrawSteps(int& number, int largest, int lowest);
    /// From the middle of the screen.
    static bool Button(float x, float y, const std::string& text);
    static void Title(const std::string& text);

    /// Shows the event as it is after that.
    Routine Change(ServerAnswer answer);
    Routine Reset();

    ShowDebugPage nowPage = ShowDebugPage::Close;
    std::optional<Hold> m_touches;  // while a page is open
    int qid = 1;
    int mile = 0;
};

}  // namespace game::QuizBatting
