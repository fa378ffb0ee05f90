/*
 * Declares a component that draws and updates a public list of buttons. To give a button its
 * action, derive from ButtonBase and override onClicked; an override of onGUI has to set m_clicked
 * itself, or the action doesn't run.
 */
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/debug/DebugGui.h"
#include "game/Game.h"

namespace game {

/// Buttons for developers. Whoever adds one says what it does.
class DebugButton : public Component {
public:
    class ButtonBase {
    public:
        ButtonBase(DebugGui::Rect rect, std::string label)
            : m_rect(rect), m_label(std::move(label)) {}
        virtual ~ButtonBase() = default;

        virtual void onGUI();
        virtual void onUpdate();
        virtual void onClicked();

    protected:
        DebugGui::Rect m_rect;
        std::string m_label;
        DebugStyle m_style;
        bool m_clicked = false;
    };

    void OnFrame() override;
    void OnDebugGui() override;

    // Shared ownership keeps a button alive while its own action takes it off the list.
    std::vector<std::shared_ptr<ButtonBase>> m_buttonList;
};

}  // namespace game
