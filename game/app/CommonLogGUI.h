#pragma once

#include <deque>
#include <string_view>

#include "game/app/CommonLog.h"

namespace game {

/// The last lines of the log over the game, the newest on top. Errors open it, and so does a touch
/// in the upper left corner of the screen, which also closes it. Its lower edge can be dragged.
class CommonLogGUI : public Component {
public:
    static constexpr size_t LOG_MAX = 256;
    static constexpr float SCROLL_SPEED_MAX = 40;  // pixels a frame

    void OnWake() override;
    void OnFrame() override;
    void OnDebugGui() override;

    void AddLogData(CommonLog::LogData data);

    const std::deque<CommonLog::LogData>& Lines() const { return listLogData; }
    CommonLog::LogType ViewType() const { return eViewType; }
    bool Visible() const { return m_isVisible; }
    float WindowSize() const { return m_windowSize; }

private:
    enum class GUIDraggingType { NONE, DragScrollLog, DragDebugWindow };

    bool IsVisible();
    GUIDraggingType GetGuiDraggingType() const;
    void RefleshDraggingParam();
    void DrawButtons(float width, float height);
    void DrawLines(float width, float height);
    float GetLogHeight(const CommonLog::LogData& data) const;

    CommonLog::LogType eViewType = CommonLog::LogType::BuildId;
    std::deque<CommonLog::LogData> listLogData;  // oldest first
    float m_scrollPosition = 0;                  // pixels of the list above the view
    bool m_isViewStack = false;
    bool m_isVisible = false;
    bool isChangeVisible = false;  // by the touch that is on the screen
    GUIDraggingType m_guiDraggingType = GUIDraggingType::NONE;
    Vec2 m_preMousePos{0};
    float m_diffMousePos = 0;
    float m_windowSize = 0.2f;  // share of the screen's height
    float nFontSize = 0;
};

}  // namespace game
