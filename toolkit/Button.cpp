/*
 * Turns touches into a ButtonState and into calls of the handlers. Presses and drags go through
 * SetState, which acts only on a change; ShowState then swaps the picture's sprite and keeps in
 * m_replaced what stood there. Handlers go through Run, whose s_current is shared by all buttons.
 */
#include "toolkit/Button.h"

#include "engine/core/World.h"
#include "engine/physics/Physics.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TouchBox.h"

namespace toolkit {

COMPONENT(Button)

void Button::OnWake() {
    if (!Get<Collider>()) Owner().Add<TouchBox>();
    if (!m_picture) m_picture = Get<SpriteView>();
    // The normal sprite goes in before ShowState, so that a state set in the scene file remembers
    // it as the one to bring back.
    if (m_picture && !NormalSprite().empty()) m_picture->SetSprite(NormalSprite());
    ShowState();
}

void Button::OnDisable() {
    if (m_state == ButtonState::Pressed) SetState(ButtonState::Normal);
}

void Button::OnPress(const Press&, bool down) {
    if (m_state != ButtonState::Disabled) {
        SetState(down ? ButtonState::Pressed : ButtonState::Normal);
    }
    if (down) Run(onPressDown);
}

void Button::OnDrag(const Press& press, Vec2) {
    if (m_state == ButtonState::Disabled) return;
    const auto area = Get<Collider>();
    const bool over = !press.scrolls && area && press.camera &&
                      World::Get<Physics>().Ray(press.camera->ScreenToRay(press.position), *area);
    SetState(over ? ButtonState::Pressed : ButtonState::Normal);
}

void Button::OnClick(const Press&) {
    if (onClick.Count() + onPressDown.Count() == 0) {
        Log::Info("{}: nobody handles this button's clicks", Owner().Path());
    }
    Run(onClick);
}

void Button::Run(const Delegates& handlers) {
    if (s_current || handlers.Count() == 0) return;
    s_current = this;
    handlers(Owner());
    s_current = nullptr;
}

void Button::SetState(ButtonState state) {
    if (m_state == state) return;
    m_state = state;
    ShowState();
}

void Button::SetSprite(ButtonState state, std::string_view name) {
    m_sprites[Index(state)] = name;
    if (state == ButtonState::Normal) {
        if (name.empty() || !m_picture) return;
        // While another state's sprite is on show, the new name waits in m_replaced until that
        // state ends.
        if (m_shown.empty())
            m_picture->SetSprite(name);
        else
            m_replaced = name;
    } else if (state == m_state) {
        ShowState();
    }
}

/// Other code may change the picture at any time: only what stood there before comes back, and only
/// if the state's own sprite is still there.
void Button::ShowState() {
    if (!m_picture) return;
    // With "a" on show, Pressed puts "b" there and keeps "a". Back in Normal, "a" returns if "b"
    // still stands there; a "c" set meanwhile stays.
    if (!m_shown.empty()) {
        if (m_picture->Sprite() == m_shown) m_picture->SetSprite(m_replaced);
        m_shown.clear();
    }
    if (m_state == ButtonState::Normal || Sprite(m_state).empty()) return;
    m_replaced = m_picture->Sprite();
    m_shown = Sprite(m_state);
    m_picture->SetSprite(m_shown);
}

}  // namespace toolkit
