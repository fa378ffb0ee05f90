/*
 * Draws a picker over the screen with the debug GUI. Show makes a node for it, each OnDebugGui
 * draws a page of buttons and perhaps a text field, and the first decision destroys the node and
 * tells the callback. The drawing code also handles the clicks, so it leaves as soon as something
 * is picked.
 */
#include "game/ui/UtilSelectString.h"

#include <algorithm>

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"

namespace game {

COMPONENT(UtilSelectString)

void UtilSelectString::Show(std::vector<std::string> textList, DecideCallback decideCallback,
                            bool bInputText) {
    Node& node = World::Create("UtilSelectString");
    // Lets the picker outlive a change of scene while it waits for an answer.
    World::KeepAcrossLoads(node);
    auto& picker = node.Add<UtilSelectString>();
    picker.m_textList = std::move(textList);
    picker.m_decideCallback = std::move(decideCallback);
    picker.m_bInputText = bInputText;
}

void UtilSelectString::OnDebugGui() {
    const int width = Screen::Width(), height = Screen::Height();
    const int rowHeight = height / 20;
    // Three rows more than the texts on a full page: two for typing and one to spare. On a screen
    // 1000 high a row is 50; ten texts make 13 rows, 650 high, and the last button ends at 12 * 50
    // + 20 = 620.
    const int rows = std::min(m_pageViews, static_cast<int>(m_textList.size())) + 3;
    const DebugGui::Rect panel{static_cast<float>(width / 6), static_cast<float>(height / 5),
                               static_cast<float>(2 * width / 3),
                               static_cast<float>(rowHeight * rows)};
    DebugGui::Box(panel);
    DebugGui::Area(panel, [&] {
        DrawPicker(static_cast<float>(width), static_cast<float>(rowHeight), panel.height);
    });
}

void UtilSelectString::DrawPicker(float width, float rowHeight, float panelHeight) {
    constexpr float Gap = 20;
    // Centres the buttons: at width 1200 the panel is 800, a button 600, and 100 stays free on
    // both sides.
    const float left = std::floor(width / 12), buttonWidth = std::floor(width / 2);
    if (m_bInputText) {
        const float panelWidth = std::floor(2 * width / 3);
        DebugGui::TextField({0, 0, panelWidth, rowHeight}, m_editText, static_cast<int>(width) / 4);
        if (DebugGui::Button({left, rowHeight + Gap, buttonWidth, rowHeight}, "決定")) {
            return Decide(m_editText);
        }
    }
    const int count = static_cast<int>(m_textList.size());
    // With 25 texts, page 2 starts at 20 and the loop ends after 24, as count cuts it short.
    const int first = m_pageViews * m_page;
    for (int i = first; i < std::min(first + m_pageViews, count); ++i) {
        // The two rows for typing stay free even without a text field, so the list keeps its
        // place.
        const float top = (2 + static_cast<float>(i - first)) * rowHeight + Gap;
        const std::string& text = m_textList[static_cast<size_t>(i)];
        if (DebugGui::Button({left, top, buttonWidth, rowHeight}, text)) return Decide(text);
    }
    if (count < m_pageViews) return;
    const float middle = std::floor(panelHeight / 2), right = std::floor(2 * width / 3) - Gap;
    if (DebugGui::Button({0, middle, Gap, Gap}, "<")) m_page = std::max(0, m_page - 1);
    if (DebugGui::Button({right, middle, Gap, Gap}, ">")) {
        m_page = std::min(count / m_pageViews, m_page + 1);
    }
}

// Takes a copy, since the caller passes a member of the picker that is about to be destroyed.
void UtilSelectString::Decide(std::string text) {
    m_selectText = std::move(text);
    World::Destroy(&Owner());
    DoDecideCallback();
}

void UtilSelectString::DoDecideCallback() {
    // Emptied before the call, so a second decision can't report again.
    if (const auto callback = std::exchange(m_decideCallback, nullptr)) callback(m_selectText);
}

}  // namespace game
