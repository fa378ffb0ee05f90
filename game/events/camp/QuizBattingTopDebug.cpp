/*
 * Draws a developer's menu over the whole screen and sends the debug requests chosen there.
 * nowPage decides which page OnDebugGui draws, and m_touches is held from opening the menu until
 * it closes. Requests go through Change or Reset, which close the menu before they wait for the
 * server and then restart or leave the event.
 */
#include "game/events/camp/QuizBattingTopDebug.h"

#include <algorithm>
#include <limits>

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/UtilSystem.h"
#include "game/events/camp/data/QuizBattingDebugRequests.h"
#include "game/events/camp/data/QuizBattingUtil.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::QuizBattingTopDebug)

namespace {

constexpr float Width = 260, Height = 80;

}  // namespace

// The menu closes and gives the touches back before the wait. Restart comes after the answer, so
// that the event is loaded with the change in it.
Routine QuizBattingTopDebug::Change(ServerAnswer answer) {
    nowPage = ShowDebugPage::Close;
    m_touches.reset();
    co_await answer;
    QuizBattingUtil::Restart();
}

Routine QuizBattingTopDebug::Reset() {
    nowPage = ShowDebugPage::Close;
    m_touches.reset();
    // Leaves the event through LeaveForNews when the request fails as well, whereas Change
    // restarts it.
    co_await Ask<DBRequestQuizBattingDebugReset>().OrElse(LeaveForNews);
    LeaveForNews();
}

bool QuizBattingTopDebug::Button(float x, float y, const std::string& text) {
    // x and y lead from the screen's centre to the button's centre, hence the half sizes taken
    // off. On a screen 1000 wide, x = 0 puts the left edge at 500 - 130 = 370.
    const Vec2 middle(Screen::Width() / 2, Screen::Height() / 2);
    return DebugGui::Button({middle.x + x - Width / 2, middle.y + y - Height / 2, Width, Height},
                            text, {.fontSize = 20});
}

void QuizBattingTopDebug::Title(const std::string& text) {
    const Vec2 middle(Screen::Width() / 2, Screen::Height() / 2);
    // Twice the middle is the full width, so the centred text stands in the middle of the screen.
    DebugGui::Label({0, middle.y - 420, middle.x * 2, 90}, text, {.fontSize = 30, .centred = true});
}

void QuizBattingTopDebug::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    if (nowPage == ShowDebugPage::Close) {
        if (!DebugGui::Button({0, 50, 130, 130}, "Debug")) return;
        nowPage = ShowDebugPage::Top;
        m_touches = GUIOverlayManager::I()->HoldTouches();
        return;
    }
    const auto width = static_cast<float>(Screen::Width());
    // Drawn before the page, so that the buttons lie on top of the dark ground.
    DebugGui::Box({0, 0, width, static_cast<float>(Screen::Height())},
                  {.background = Colour::Black.WithAlpha(0.8f)});
    switch (nowPage) {
        case ShowDebugPage::Top:
            // Returns at once because this page has a close button of its own and needs no way
            // back.
            return DrawTop();
        case ShowDebugPage::Option:
            DrawOption();
            break;
        case ShowDebugPage::Jitan:
            DrawJitan();
            break;
        case ShowDebugPage::Quiz:
            DrawQuiz();
            break;
        case ShowDebugPage::Mile:
            DrawMile();
            break;
        case ShowDebugPage::Close:
            return;
    }
    // A button on the page may just have closed the menu through Change or Reset, so the page is
    // tested again before the way back is drawn.
    if (nowPage != ShowDebugPage::Close && Button(0, 480, "戻る")) nowPage = ShowDebugPage::Top;
}

void QuizBattingTopDebug::DrawTop() {
    if (Button(0, -200, "オプション")) nowPage = ShowDebugPage::Option;
    if (Button(0, -100, "時短")) nowPage = ShowDebugPage::Jitan;
    if (Button(0, 0, "クイズID指定")) nowPage = ShowDebugPage::Quiz;
    if (Button(0, 100, "マイル付与")) nowPage = ShowDebugPage::Mile;
    if (!Button(0, 300, "閉じる")) return;
    nowPage = ShowDebugPage::Close;
    m_touches.reset();
}

void QuizBattingTopDebug::DrawOption() {
    if (Button(0, -200, "イベントデータリセット")) StartRoutine(Reset());
    if (Button(0, -100, "エナジー回復")) {
        StartRoutine(Change(Ask<DBRequestQuizBattingDebugRecover>()));
    }
    if (Button(0, 0, "強化項目全部残り1")) {
        StartRoutine(Change(Ask<DBRequestQuizBattingDebugBoxShorten>(false)));
    }
    if (Button(0, 100, "強化項目ラスト1")) {
        StartRoutine(Change(Ask<DBRequestQuizBattingDebugBoxShorten>(true)));
    }
}

void QuizBattingTopDebug::DrawJitan() {
    for (int i = 0; i < 9; ++i) {
        // Nine camps in three columns and three rows around the centre. For i = 5 the column is 2
        // - 1 = 1 and the row 1 - 1 = 0, so x is 230, y is 0 and the region is 6.
        const float x = static_cast<float>(i % 3 - 1) * 230,
                    y = static_cast<float>(i / 3 - 1) * 100;
        if (!Button(x, y, QuizBattingUtil::GetCampName(i + 1) + "時短")) continue;
        // The camp may have ended meanwhile.
        StartRoutine(Change(
            Ask<DBRequestQuizBattingDebugCampShorten>(i + 1).OrElse(&QuizBattingUtil::Restart)));
    }
}

// Each row has a tenth of the step above it: from 100 come 100, 10 and 1, at y -260, -170 and -80.
// The lower bound applies to the minus buttons only.
void QuizBattingTopDebug::DrawSteps(int& number, int largest, int lowest) {
    float y = -260;
    for (int step = largest; step > 0; step /= 10, y += 90) {
        if (Button(-140, y, fmt::format("+{}", step))) number += step;
        if (Button(140, y, fmt::format("-{}", step))) number = std::max(number - step, lowest);
    }
}

void QuizBattingTopDebug::DrawQuiz() {
    Title(fmt::format("クイズID指定\n{}", qid));
    DrawSteps(qid, 100, 1);
    if (Button(0, 300, "クイズID決定")) {
        StartRoutine(Change(Ask<DBRequestQuizBattingDebugQuizSelect>(qid)));
    }
}

void QuizBattingTopDebug::DrawMile() {
    Title(fmt::format("付与するマイル\n{}", mile));
    // The number may go below zero. Half of the smallest int as the bound keeps number - step from
    // overflowing before std::max can raise it.
    DrawSteps(mile, 10000, std::numeric_limits<int>::min() / 2);
    if (Button(0, 300, "マイル付与")) {
        StartRoutine(Change(Ask<DBRequestQuizBattingDebugAddMile>(mile)));
    }
}

}  // namespace game::QuizBatting
