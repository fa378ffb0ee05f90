/*
 * Draws a debug menu over the pressure home run tab and sends the requests behind its buttons.
 * OnDebugGui shows either the button that opens the menu or the menu itself, depending on eType. A
 * reset leaves for another scene after the reply, while an added combo stays on the tab and is
 * shown there at once.
 */
#include "game/league/pressurehomerun/LeaguePressureHomeRun_DebugGUI.h"

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/league/data/LeagueData.h"
#include "game/net/RequestTo.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeaguePressureHomeRun_DebugGUI)

namespace {

/// The development server's own requests.
template <Letters PATH, class... Arguments>
using DebugRequest = RequestTo<RequestWith<DBRequestId::EVENT_INFO>, PATH, Arguments...>;
using DBRequestPressureHomeRunDebug_ResetEventData =
    DebugRequest<"/ajax/guildpressure-develop/reset-eventdata">;
using DBRequestPressureHomeRunDebug_ResetEventGuildData =
    DebugRequest<"/ajax/guildpressure-develop/reset-eventguilddata">;
using DBRequestPressureHomeRunDebug_AddComboCount =
    DebugRequest<"/ajax/guildpressure-develop/add-combocount", Arg<int, "count">>;

}  // namespace

void LeaguePressureHomeRun_DebugGUI::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    const auto width = static_cast<float>(Screen::Width());
    const auto height = static_cast<float>(Screen::Height());
    if (eType == DebugType::TOP) return DrawMenu(width, height);
    if (DebugGui::Button({0, 0.1f * height, 0.3f * width, 0.1f * width}, "デバッグ")) SetOpen(true);
}

// Positions are shares of the screen, but the buttons' height is a share of its width.
void LeaguePressureHomeRun_DebugGUI::DrawMenu(float width, float height) {
    const auto button = [&](float y, float share, const std::string& text) {
        return DebugGui::Button({0.3f * width, y * height, share * width, 0.1f * width}, text);
    };
    if (button(0.1f, 0.5f, "ユーザのイベントデータを全て削除する")) {
        StartRoutine(Reset<DBRequestPressureHomeRunDebug_ResetEventData>());
    }
    if (button(0.2f, 0.5f, "危険！リーグのイベントデータを全て削除する")) {
        StartRoutine(Reset<DBRequestPressureHomeRunDebug_ResetEventGuildData>());
    }
    // Each row covers one more decimal place: low is 1, 10, 100, 1000 and 10000, which gives the
    // ranges 1 to 9, 10 to 99 and so on up to 10000 to 99999. The rows lie at 0.3 to 0.7 of the
    // height, above the button at 0.8.
    int low = 1;
    float y = 0.3f;
    for (int& value : m_SliderValues) {
        if (button(y, 0.2f, fmt::format("コンボ加算 {}", value))) {
            StartRoutine(AddComboCount(value));
        }
        // The value is written back into m_SliderValues, which keeps it for the next draw. The
        // button above therefore sends the number that its own text shows.
        value = DebugGui::Slider({0.6f * width, (y + 0.03f) * height, 0.2f * width, 0.1f * width},
                                 value, low, 10 * low - 1);
        low *= 10;
        y += 0.1f;
    }
    if (button(0.8f, 0.5f, "戻る")) SetOpen(false);
}

void LeaguePressureHomeRun_DebugGUI::SetOpen(bool isOpen) {
    eType = isOpen ? DebugType::TOP : DebugType::CLOSE;
    Fade->SetActive(isOpen);
}

template <class Request>
Routine LeaguePressureHomeRun_DebugGUI::Reset() {
    co_await Ask<Request>().OrElse(&LeaveForNews);
    SetOpen(false);
    OpenScene(SceneType::COMMUNITY_TOP);
}

Routine LeaguePressureHomeRun_DebugGUI::AddComboCount(int count) {
    co_await Ask<DBRequestPressureHomeRunDebug_AddComboCount>(count).OrElse(&LeaveForNews);
    SetOpen(false);
    const auto& top = League::LeagueData::pressureHomeRunTopData;
    // The count is raised in the shared data instead of asking for the top again. SetupComboCount
    // then turns only the digits; the reward and the high score stay as they were drawn.
    if (top && top->eventData) top->eventData->comboCount += count;
    m_MainViewPressureHomeRunUI->SetupComboCount();
}

}  // namespace game
