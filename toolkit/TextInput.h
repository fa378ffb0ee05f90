#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Enum.h"
#include "engine/core/Fields.h"
#include "engine/input/Input.h"
#include "toolkit/Delegate.h"
#include "toolkit/TouchReceiver.h"

namespace toolkit {

class Label;

/// A text that the player can change. A tap starts the input, the next press elsewhere ends it.
/// Stands beside a touch box; its label may be below it.
class TextInput : public TouchReceiver {
public:
    void OnWake() override;
    void OnFrame() override;
    void OnDisable() override;
    void OnClick(const Press& press) override;

    const std::string& Value() const { return m_value; }
    void SetValue(std::string_view value);
    /// Shown, paler, while there is no value.
    void SetPlaceholder(std::string_view text);

    int limit = 0;  // in UTF-16 units, as the server counts; 0: none
    bool multiline = false;
    bool submitOnReturn = true;  // else Return is a line feed, if there may be several lines
    /// Asked for each character that is put in, with the text before it: gives the one to take, or
    /// 0.
    std::function<char32_t(std::string_view before, char32_t character)> checkCharacter;

    Delegates onChange;  // of the value, by anybody; may set it again
    Delegates onSubmit;

    bool Focused() const { return s_focused.Get() == this; }
    void Focus();
    static void EndInput();

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add(
            "label, value, placeholder, limit, multiline, submitOnReturn, onChange, onSubmit",
            m_label, m_value, m_placeholder, limit, multiline, submitOnReturn, onChange.Items(),
            onSubmit.Items());
    }

private:
    void Insert(std::string_view typed);
    void Use(Key key);
    void Erase(size_t from, size_t to);
    void Show();
    void Changed();

    Ref<Label> m_label;  // none: the first one on its node or below
    std::string m_value;
    std::string m_placeholder;
    size_t m_caret = 0;  // byte of the value before which the next character comes
    bool m_changing = false;

    static inline Ref<TextInput> s_focused;
};

}  // namespace toolkit
