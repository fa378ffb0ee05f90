#pragma once

#include <array>
#include <string>
#include <string_view>

#include "engine/core/Enum.h"
#include "engine/core/Fields.h"
#include "toolkit/Delegate.h"
#include "toolkit/TouchReceiver.h"

namespace toolkit {

class SpriteView;

ENUM(ButtonState, Normal, Hover, Pressed, Disabled)

/// Makes a node clickable. Switched off, it runs nothing, looks the same and still catches touches.
/// Its state is only a look, whoever sets it; a finger changes it while it isn't Disabled.
class Button : public TouchReceiver {
public:
    void OnWake() override;
    void OnDisable() override;
    void OnPress(const Press& press, bool down) override;
    void OnDrag(const Press& press, Vec2 delta) override;
    void OnClick(const Press& press) override;

    Delegates onClick;
    Delegates onPressDown;  // when the finger comes down

    ButtonState State() const { return m_state; }
    void SetState(ButtonState state);

    /// The sprite that its picture shows in a state. An empty name leaves the picture as it is.
    const std::string& Sprite(ButtonState state) const { return m_sprites[Index(state)]; }
    void SetSprite(ButtonState state, std::string_view name);
    const std::string& NormalSprite() const { return Sprite(ButtonState::Normal); }
    void SetNormalSprite(std::string_view name) { SetSprite(ButtonState::Normal, name); }

    /// The one whose handlers are running, if any.
    static Ref<Button> Current() { return s_current; }

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add(
            "picture, state, normalSprite, hoverSprite, pressedSprite, disabledSprite, onClick, "
            "onPressDown",
            m_picture, m_state, m_sprites[0], m_sprites[1], m_sprites[2], m_sprites[3],
            onClick.Items(), onPressDown.Items());
    }

protected:
    /// Runs handlers with this as the current button. Does nothing while another one runs its own.
    void Run(const Delegates& handlers);

private:
    static size_t Index(ButtonState state) { return static_cast<size_t>(state); }
    void ShowState();

    Ref<SpriteView> m_picture;  // that changes with the state; none: the node's own
    ButtonState m_state = ButtonState::Normal;
    std::array<std::string, 4> m_sprites;
    std::string m_replaced;  // what the picture showed before the state's sprite
    std::string m_shown;     // the state's sprite, while it stands there

    static inline Ref<Button> s_current;
};

}  // namespace toolkit
