#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/Game.h"

namespace game {

/// For developers: lets them pick one of many texts, or type one. A scene that runs without a
/// server asks so which of its sample replies to take.
class UtilSelectString : public Component {
public:
    using DecideCallback = std::function<void(const std::string&)>;

    static void Show(std::vector<std::string> textList, DecideCallback decideCallback,
                     bool bInputText);

    void OnDebugGui() override;

private:
    void DrawPicker(float width, float rowHeight, float panelHeight);
    void Decide(std::string text);
    void DoDecideCallback();

    std::string m_editText;
    std::vector<std::string> m_textList;
    std::string m_selectText;
    bool m_bInputText = true;
    DecideCallback m_decideCallback;
    int m_page = 0;
    int m_pageViews = 10;
};

}  // namespace game
