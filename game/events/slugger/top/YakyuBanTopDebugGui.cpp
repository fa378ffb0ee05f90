/*
 * Draws the developers' menu over the top of the event and sends the chosen change to the server.
 * Outside debug mode nothing is drawn. Closed, it is a single button that appears while taps
 * count; open, it takes the taps away from the screens below. A change closes the menu and has the
 * controller load the top again once the server has answered.
 */
#include "game/events/slugger/top/YakyuBanTopDebugGui.h"

#include "engine/debug/DebugGui.h"
#include "game/app/GuiUtil.h"
#include "game/app/UtilSystem.h"
#include "game/events/slugger/DBRequestYakyuBan.h"

namespace game {

COMPONENT(YakyuBanTopDebugGui)

namespace {

DebugGui::Rect Place(float x, float y, float width, float height) {
    const Vec4 place = GuiUtil::CreateRectWithScreenRatio(x, y, width, height);
    return {place.x, place.y, place.z, place.w};
}

DebugGui::Rect InRow(int row, float x, float width) {
    // Positions are shares of the screen: row 2 starts at 0.2 + 0.16 = 0.36 and is 0.06 high,
    // which leaves a gap of 0.02 before row 3.
    return Place(x, 0.2f + 0.08f * static_cast<float>(row), width, 0.06f);
}

}  // namespace

bool YakyuBanTopDebugGui::Button(int row, const std::string& text) {
    return DebugGui::Button(InRow(row, 0.1f, 0.5f), text);
}

void YakyuBanTopDebugGui::Choose(int row, int& value, int most) {
    // The slider starts at 1, so neither world 0 nor 0 points can be chosen.
    value = DebugGui::Slider(InRow(row, 0.65f, 0.25f), value, 1, most);
}

void YakyuBanTopDebugGui::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    if (m_IsOpen) return DrawMenu();
    // Not while something is announced.
    if (m_Controller->bTouchEnable() && DebugGui::Button(InRow(0, 0, 0.2f), "DEBUG")) SetOpen(true);
}

void YakyuBanTopDebugGui::SetOpen(bool isOpen) {
    m_IsOpen = isOpen;
    // Opening and closing both pass through here, so the menu and the taps can't get out of step.
    m_Controller->SetTouchEnable(!isOpen);
}

void YakyuBanTopDebugGui::DrawMenu() {
    constexpr int worlds = 12, most = 100;
    // Worked out before the sliders are drawn, so a moved slider reaches the labels and the
    // request at the next drawing. Label and request use the same number, from 1000 to 100000.
    const int points = 1000 * m_Thousands;
    DebugGui::Box(Place(0, 0, 1, 1), {.background = Colour::Black.WithAlpha(0.8f)});
    Choose(2, m_World, worlds);
    Choose(3, m_Thousands, most);
    if (Button(0, "イベントデータリセット")) {
        SetOpen(false);
        m_Controller->ResetEventData();
    }
    if (Button(1, "エナジー全回復")) Change(Ask<DBRequestYakyuBan_DebugRecover>());
    if (Button(2, fmt::format("ステージ{}へ", m_World))) {
        Change(Ask<DBRequestYakyuBan_ChangeWorld>(m_World));
    }
    if (Button(3, fmt::format("ポイント {}", points))) {
        Change(Ask<DBRequestYakyuBan_SetPoint>(points));
    }
    if (Button(4, fmt::format("スペシャルポイント {}", points))) {
        Change(Ask<DBRequestYakyuBan_SetSpecialPoint>(points));
    }
    if (Button(5, "閉じる")) SetOpen(false);
}

void YakyuBanTopDebugGui::Change(const ServerAnswer& change) {
    SetOpen(false);
    // Runs as the controller's routine, since it is the controller that reloads the top.
    m_Controller->StartRoutine(m_Controller->ReloadAfter(change));
}

}  // namespace game
