#pragma once

#include <string>

#include "game/events/slugger/top/YakyuBanTopController.h"

namespace game {

/// For developers: energy, points and the world to play next. Released builds show nothing.
class YakyuBanTopDebugGui : public Component {
public:
    void OnDebugGui() override;

    FIELDS(m_Controller)

private:
    static bool Button(int row, const std::string& text);
    static void Choose(int row, int& value, int most);
    void DrawMenu();
    void SetOpen(bool isOpen);
    void Change(const ServerAnswer& change);

    Need<YakyuBanTopController> m_Controller;
    bool m_IsOpen = false;
    int m_World = 1, m_Thousands = 1;
};

}  // namespace game
