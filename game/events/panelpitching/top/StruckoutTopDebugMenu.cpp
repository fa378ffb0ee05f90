/*
 * Draws a developers' menu over the event's overview and turns its buttons into development
 * requests, jumps to the lessons or the deletion of a saved setting. On each call OnDebugGui draws
 * the one page that m_Status names, and the pages lead to each other just by changing m_Status.
 * The requests go through Leave or Try into Change, which closes the menu, waits for the answer
 * and then goes to the news page. Leave and Try differ only in what a failure does. The chosen
 * difficulty lives in m_Rank and matters just for adding points.
 */
#include "game/events/panelpitching/top/StruckoutTopDebugMenu.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/app/GuiUtil.h"
#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/events/panelpitching/DBRequestStruckout.h"
#include "game/events/panelpitching/StruckoutManager.h"
#include "game/events/panelpitching/top/StruckoutTopManager.h"
#include "game/ui/Screens.h"

namespace game::Struckout {

COMPONENT(StruckoutTopDebugMenu)

namespace {

// The development server's own requests

using DBRequestStruckout_DebugResetEventData =
    RequestTo<StruckoutRequest, "/ajax/eventstruckout-develop/reset">;
using DBRequestStruckout_DebugRecover =
    RequestTo<StruckoutRequest, "/ajax/eventstruckout-develop/recover">;
using DBRequestStruckout_Debug_StageOpen =
    RequestTo<StruckoutRequest, "/ajax/eventstruckout-develop/stage-open">;
using DBRequestStruckout_DebugAddPoint =
    RequestTo<StruckoutRequest, "/ajax/eventstruckout-develop/add-point", Arg<int, "point">,
              Arg<int, "stageId">>;
using DBRequestStruckout_DebugDays =
    RequestTo<StruckoutRequest, "/ajax/eventstruckout-develop/days", Arg<int, "days">>;

}  // namespace

void StruckoutTopDebugMenu::OnDebugGui() {
    const auto& top = StruckoutTopManager::I();
    // The pointer is tested before State() is called through it, as the menu may be drawn while
    // there is no manager.
    const bool isShown = UtilSystem::IsDebug() && top && top->State() == StruckoutTopState::Top;
    // This is set before the early return, so the dimming also goes away when another view
    // replaces the overview while a page is open.
    m_Fade->SetActive(isShown && m_Status != Status::OFF);
    if (!isShown) return;
    switch (m_Status) {
        case Status::OFF:
            return GUIOffMode();
        case Status::MAIN_MENU:
            return GUIMainMenu();
        case Status::Add_POINT:
            return GUIAddPoint();
        case Status::Change_Days:
            return GUIChangeDays();
    }
}

bool StruckoutTopDebugMenu::PutButton(DebugGui::Rect shares, const std::string& title) {
    const Vec4 place =
        GuiUtil::CreateRectWithScreenRatio(shares.x, shares.y, shares.width, shares.height);
    return DebugGui::Button({place.x, place.y, place.z, place.w}, title);
}

// Rows are 0.09 of the screen height apart and 0.07 high, which leaves a gap of 0.02. Row 8, the
// last of the main menu, starts at 0.07 + 8 * 0.09 = 0.79 and ends at 0.86.
bool StruckoutTopDebugMenu::PutMainMenuButton(int row, const std::string& title) {
    return PutButton({0.25f, 0.07f + static_cast<float>(row) * 0.09f, 0.5f, 0.07f}, title);
}

// Pages

void StruckoutTopDebugMenu::GUIOffMode() {
    // Runs on each draw of the closed menu, so a difficulty chosen earlier is forgotten and the
    // points page starts at Easy again.
    m_Rank = StageRank::Easy;
    if (PutButton({0.05f, 0.05f, 0.2f, 0.07f}, "DEBUG")) m_Status = Status::MAIN_MENU;
}

void StruckoutTopDebugMenu::GUIMainMenu() {
    if (PutMainMenuButton(0, "イベントデータリセット")) {
        Leave(Ask<DBRequestStruckout_DebugResetEventData>());
    }
    if (PutMainMenuButton(1, "エナジー全回復")) Leave(Ask<DBRequestStruckout_DebugRecover>());
    if (PutMainMenuButton(2, "イベントポイント加算")) m_Status = Status::Add_POINT;
    if (PutMainMenuButton(3, "日程変更")) m_Status = Status::Change_Days;
    if (PutMainMenuButton(4, "全難易度開放")) Leave(Ask<DBRequestStruckout_Debug_StageOpen>());
    if (PutMainMenuButton(5, "チュートリアルへ")) {
        OpenLesson(SceneType::STRUCK_OUT_TUTORIAL_NORMAL);
    }
    if (PutMainMenuButton(6, "爆チュートリアルへ")) {
        OpenLesson(SceneType::STRUCK_OUT_TUTORIAL_BURST);
    }
    if (PutMainMenuButton(7, "Settings削除")) {
        // This one sends no request and stays in the scene; only the locally saved pitching result
        // is removed.
        Settings::Delete(StruckoutManager::PITCHING_RESULT_PLAYER_PREFS_KEY);
        m_Status = Status::OFF;
    }
    if (PutMainMenuButton(8, "閉じる")) m_Status = Status::OFF;
}

void StruckoutTopDebugMenu::GUIAddPoint() {
    // The button shows the current difficulty and steps to the next with each press. After Brixa
    // comes None, for which StageId gives 0, and then the round starts again.
    if (PutButton({0, 0, 0.2f, 0.07f}, ToText(m_Rank))) {
        const int next = static_cast<int>(m_Rank) + 1;
        m_Rank = next > static_cast<int>(StageRank::Brixa) ? StageRank::None
                                                           : static_cast<StageRank>(next);
    }
    const auto add = [this](int row, const std::string& title, int point) {
        if (!PutMainMenuButton(row, title)) return;
        // StageId() is read here, while the request is built. Change closes the menu afterwards,
        // and the next draw of the closed menu resets m_Rank.
        Try(Ask<DBRequestStruckout_DebugAddPoint>(point, StageId()));
    };
    add(0, "1000ポイント", 1000);
    add(1, "10000ポイント", 10000);
    add(2, "100000ポイント", 100000);
    // Stops just short of the next reward: with 250 points to go it adds 240 and leaves 10.
    add(3, "次の報酬-10", StruckoutTopManager::I()->TopData().nextIncentivePoint - 10);
    if (PutMainMenuButton(4, "戻る")) m_Status = Status::MAIN_MENU;
}

void StruckoutTopDebugMenu::GUIChangeDays() {
    constexpr int days = 5;
    // Row and day are the same number: 0 asks for today's schedule, 1 to 5 for that day of the
    // event. The way back therefore sits in row 6.
    for (int day = 0; day <= days; ++day) {
        const std::string title =
            day == 0 ? "今日の日程にもどす" : fmt::format("{}日目に切り替える", day);
        if (PutMainMenuButton(day, title)) Try(Ask<DBRequestStruckout_DebugDays>(day));
    }
    if (PutMainMenuButton(days + 1, "戻る")) m_Status = Status::MAIN_MENU;
}

// What they do

int StruckoutTopDebugMenu::StageId() const {
    const auto& stages = StruckoutTopManager::I()->TopData().stages;
    const auto found = std::ranges::find(stages, static_cast<int>(m_Rank), &StruckoutStage::rank);
    // None gives 0 even if a stage should carry that rank, and so does a difficulty that has no
    // stage in the list. Otherwise the first stage of that rank counts.
    return m_Rank == StageRank::None || found == stages.end() ? 0 : found->id;
}

void StruckoutTopDebugMenu::Leave(ServerAnswer change) {
    StartRoutine(Change(change.OrElse(LeaveForNewsPage)));
}

void StruckoutTopDebugMenu::Try(ServerAnswer change) {
    StartRoutine(Change(change.OrElse([] { Tell("zevi・veveradu", "エラーが発生しました。"); })));
}

Routine StruckoutTopDebugMenu::Change(ServerAnswer change) {
    // Closing comes before the wait, so the page that sent the request can't send it again while
    // the answer is on its way.
    m_Status = Status::OFF;
    co_await change;
    LeaveForNewsPage();
}

void StruckoutTopDebugMenu::OpenLesson(SceneType lesson) {
    m_Status = Status::OFF;
    OpenScene(lesson);
}

}  // namespace game::Struckout
