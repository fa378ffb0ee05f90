/*
 * Draws the kept log lines over the game and lets a developer show, filter, scroll and resize them
 * by touch. In each frame OnFrame first follows the drag, which changes the scroll position and
 * the window's size, and then looks for the touch that shows or hides the overlay. OnDebugGui
 * draws from these values, newest line on top. The scroll position is limited only at the end of
 * DrawLines, where the height of all lines is known.
 */
#include "game/app/CommonLogGUI.h"

#include <algorithm>

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "engine/text/Utf8.h"

namespace game {

COMPONENT(CommonLogGUI)

namespace {

constexpr float EdgeHeight = 40;  // the band along the lower edge that resizes the overlay
constexpr int LongestText = 4095;

float ScreenHeight() {
    return static_cast<float>(Screen::Height());
}

// Counts characters, not bytes, so a cut can't split one. A text longer than allowed keeps its
// first LongestText characters: with 4096 allowed, 4096 stay whole but 4097 become 4095. The limit
// mustn't be below LongestText, or nothing would be kept.
std::string Shortened(const std::string& text, int allowed) {
    std::string_view rest = text;
    size_t kept = 0;
    for (int count = 0; !rest.empty(); ++count) {
        if (count == LongestText) kept = text.size() - rest.size();
        if (count == allowed) return text.substr(0, kept);
        TakeCharacter(rest);
    }
    return text;
}

Colour ColourOf(CommonLog::LogType type) {
    switch (type) {
        case CommonLog::LogType::BuildId:
            return {0, 1, 0, 1};
        case CommonLog::LogType::Error:
            return {1, 0, 0, 1};
        case CommonLog::LogType::Warning:
            return Colour::Yellow;
        default:
            return Colour::White;
    }
}

float LinesOf(const std::string& text) {
    return static_cast<float>(std::ranges::count(text, '\n') + 1);
}

}  // namespace

void CommonLogGUI::OnWake() {
    // A whole number, as the division drops the rest: a height of 1136 gives 22.
    nFontSize = static_cast<float>(Screen::Height() / 50);
}

void CommonLogGUI::OnFrame() {
    RefleshDraggingParam();
    m_isVisible = IsVisible();
}

void CommonLogGUI::AddLogData(CommonLog::LogData data) {
    // An error opens the overlay and sets the filter to errors, so that it is seen at once.
    if (data.eType == CommonLog::LogType::Error) {
        m_isVisible = true;
        eViewType = CommonLog::LogType::Error;
    }
    if (listLogData.size() >= LOG_MAX) listLogData.pop_front();
    data.strMsg = Shortened(data.strMsg, LongestText);
    data.strStackTrace = Shortened(data.strStackTrace, LongestText + 1);
    listLogData.push_back(std::move(data));
    // Back to the top, where the new line stands.
    m_scrollPosition = 0;
}

bool CommonLogGUI::IsVisible() {
    const Input& input = World::Get<Input>();
    if (input.TouchCount() == 0) {
        isChangeVisible = false;
        return m_isVisible;
    }
    const Vec2 touch = input.Touches().front().position;
    // Touches count y from the lower edge, so this is the upper left corner: on a screen of 1000
    // by 2000, x below 220 and y above 1900.
    const bool isCorner =
        touch.x < 0.22f * static_cast<float>(Screen::Width()) && touch.y > 0.95f * ScreenHeight();
    // One touch switches once. Without the flag, a finger held in the corner would switch in every
    // frame; it is cleared when no finger is left.
    if (isChangeVisible || !isCorner) return m_isVisible;
    isChangeVisible = true;
    return !m_isVisible;
}

CommonLogGUI::GUIDraggingType CommonLogGUI::GetGuiDraggingType() const {
    const Input& input = World::Get<Input>();
    if (input.PointerUp()) return GUIDraggingType::NONE;
    if (!input.PointerDown()) return m_guiDraggingType;
    // The window hangs from the top, so its lower edge is at 1 - m_windowSize of the height. With
    // 0.4 of 1000 that is 600: a press at 630 resizes, one at 700 scrolls, and one at 500 starts
    // nothing.
    const float aboveEdge = input.PointerPosition().y - (1 - m_windowSize) * ScreenHeight();
    if (aboveEdge > EdgeHeight) return GUIDraggingType::DragScrollLog;
    return aboveEdge > 0 ? GUIDraggingType::DragDebugWindow : m_guiDraggingType;
}

void CommonLogGUI::RefleshDraggingParam() {
    const Input& input = World::Get<Input>();
    m_guiDraggingType = GetGuiDraggingType();
    m_scrollPosition += m_diffMousePos;  // rolls on after the finger has left
    // Not in the frame of the press: the previous position is still that of an earlier touch, and
    // the difference would be a jump.
    if (!input.PointerDown() && m_guiDraggingType != GUIDraggingType::NONE) {
        m_diffMousePos = std::clamp(input.PointerPosition().y - m_preMousePos.y, -SCROLL_SPEED_MAX,
                                    SCROLL_SPEED_MAX);
        if (m_guiDraggingType == GUIDraggingType::DragDebugWindow) {
            // Dragging down makes the difference negative and the window larger: -20 adds 0.03.
            // The limits keep it between a tenth and 95 percent of the screen's height.
            m_windowSize = std::clamp(m_windowSize - 0.0015f * m_diffMousePos, 0.1f, 0.95f);
        }
    }
    m_preMousePos = input.PointerPosition();
}

void CommonLogGUI::OnDebugGui() {
    if (!m_isVisible) return;
    const auto width = static_cast<float>(Screen::Width());
    const float height = m_windowSize * ScreenHeight();
    const float buttons = 2 * nFontSize;
    DebugGui::Box({0, 0, width, height});
    DrawButtons(width, buttons);
    DebugGui::Area({0, buttons, width, height - buttons},
                   [&] { DrawLines(width, height - buttons); });
}

void CommonLogGUI::DrawButtons(float width, float height) {
    const DebugStyle style{.fontSize = nFontSize};
    DebugGui::Button({0, 0, width / 3, height}, "Log Off", style);
    if (DebugGui::Button({width / 3, 0, width / 3, height}, ToText(eViewType), style)) {
        // Five types, from BuildId to All; after All comes BuildId again, and MAX is left out.
        eViewType = static_cast<CommonLog::LogType>((static_cast<int>(eViewType) + 1) % 5);
        m_scrollPosition = 0;
    }
    if (DebugGui::Button({width * 2 / 3, 0, width / 3, height},
                         m_isViewStack ? "Stack On" : "Stack Off", style)) {
        m_isViewStack = !m_isViewStack;
        m_scrollPosition = 0;
    }
}

/// Only the lines in view cost anything but their height.
void CommonLogGUI::DrawLines(float width, float height) {
    const float scale = eViewType == CommonLog::LogType::BuildId ? 1.5f : 1;
    // Starts above the area by as much as has been scrolled, so that older lines move up into
    // view.
    float y = -m_scrollPosition;
    for (auto line = listLogData.rbegin(); line != listLogData.rend(); ++line) {
        if (eViewType != CommonLog::LogType::All && eViewType != line->eType) continue;
        const float lineHeight = GetLogHeight(*line) * scale;
        if (y < height && y + lineHeight > 0) {
            DebugGui::Label({0, y, width, lineHeight}, line->strMsg,
                            {.fontSize = nFontSize * scale, .colour = ColourOf(line->eType)});
            if (m_isViewStack) {
                // The stack starts below the message, whose height grows with the scale.
                const float below =
                    LinesOf(line->strMsg) * DebugGui::LineHeight({.fontSize = nFontSize * scale});
                DebugGui::Label({0, y + below, width, lineHeight - below}, line->strStackTrace,
                                {.fontSize = nFontSize - 1, .colour = {0, 1, 0, 1}});
            }
        }
        y += lineHeight;
    }
    // The sum is the height of all lines: 1500 in an area of 600 can scroll by 900, and a list
    // that fits stays at 0. A position beyond that is corrected for the next drawing.
    const float longest = std::max(0.0f, y + m_scrollPosition - height);
    m_scrollPosition = std::clamp(m_scrollPosition, 0.0f, longest);
}

float CommonLogGUI::GetLogHeight(const CommonLog::LogData& data) const {
    // The font sizes have to match those in DrawLines, or lines would overlap or leave gaps.
    const float text = LinesOf(data.strMsg) * DebugGui::LineHeight({.fontSize = nFontSize});
    if (!m_isViewStack) return text;
    return text + LinesOf(data.strStackTrace) * DebugGui::LineHeight({.fontSize = nFontSize - 1});
}

}  // namespace game
