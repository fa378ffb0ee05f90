/*
 * Edits text shown in a label, with one input at a time focused through s_focused. While focused,
 * OnFrame first ends the input on a touch elsewhere, then inserts typed text, handles keys and
 * blinks the caret. The caret is a byte offset into the UTF-8 value and has to stay at the start
 * of a character or at the end. Changes of the value go through Changed, which calls the handlers
 * and then shows the result.
 */
#include "toolkit/TextInput.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/text/Utf8.h"
#include "toolkit/Label.h"
#include "toolkit/Picker.h"
#include "toolkit/TouchBox.h"

namespace toolkit {

COMPONENT(TextInput)

namespace {

constexpr float PlaceholderAlpha = 0.45f;

// Steps back over continuation bytes, those of the form 10xxxxxx, to the start of the character:
// in "aé", three bytes long, from 3 to 1.
size_t Before(std::string_view text, size_t offset) {
    while (offset > 0 && (static_cast<uint8_t>(text[--offset]) & 0xC0) == 0x80) continue;
    return offset;
}

size_t Behind(std::string_view text, size_t offset) {
    std::string_view rest = text.substr(offset);
    if (!rest.empty()) TakeCharacter(rest);
    return text.size() - rest.size();
}

}  // namespace

void TextInput::OnWake() {
    if (!m_label) m_label = Owner().GetBelow<Label>(Include::Inactive);
    if (!Get<Collider>()) Owner().Add<TouchBox>();
    m_label->SetUnderstandsTags(false);
    Show();
}

void TextInput::OnDisable() {
    if (Focused()) EndInput();
}

void TextInput::Focus() {
    if (Focused()) return;
    // The old input ends first: it turns the keyboard off, which would undo the request below.
    EndInput();
    s_focused = this;
    m_caret = m_value.size();
    World::Get<Input>().WantKeyboard(true);
    Show();
}

void TextInput::EndInput() {
    const Ref<TextInput> ended = std::exchange(s_focused, nullptr);
    if (!ended) return;
    World::Get<Input>().WantKeyboard(false);
    ended->Show();
}

void TextInput::OnClick(const Press& press) {
    Focus();
    // An empty value shows the placeholder, whose offsets mean nothing in the value.
    if (!press.camera || m_value.empty()) return;
    const Ray ray = press.camera->ScreenToRay(press.position);
    const Vec2 at = m_label->Owner().ToLocal(ray.origin);
    m_caret = m_label->Layout().OffsetAt(at - m_label->LayoutOrigin());
    Show();
}

void TextInput::OnFrame() {
    if (!Focused()) return;
    const Input& input = World::Get<Input>();
    for (const Touch& touch : input.Touches()) {
        if (touch.down && World::Get<Picker>().At(touch.position) != &Owner()) return EndInput();
    }
    if (!input.Text().empty()) Insert(input.Text());
    for (const Key key : input.Keys()) {
        // Asked again for each key, as Return or Escape may have ended the input.
        if (Focused()) Use(key);
    }
    if (Focused()) m_label->SetCaret(std::fmod(Time::RealNow(), 1) < 0.5 ? int(m_caret) : -1);
}

void TextInput::SetValue(std::string_view value) {
    if (m_value == value) return;
    // Behind as many characters as before: they may have other lengths now.
    size_t caret = 0;
    // From "éa" with the caret at 2 to "ab" it makes one step and ends at 1. In a shorter value
    // Behind stays at the end.
    for (size_t old = 0; old < m_caret; old = Behind(m_value, old)) caret = Behind(value, caret);
    m_value = value;
    m_caret = caret;
    Changed();
}

void TextInput::SetPlaceholder(std::string_view text) {
    m_placeholder = text;
    Show();
}

void TextInput::Insert(std::string_view typed) {
    bool changed = false;
    int room = limit > 0 ? limit - Utf16Length(m_value) : std::numeric_limits<int>::max();
    while (!typed.empty()) {
        char32_t character = TakeCharacter(typed);
        if (checkCharacter) {
            // The check sees the text before the caret, with what this call has inserted so far,
            // and may swap the character; one turned into 0 is left out below.
            character = checkCharacter(std::string_view(m_value).substr(0, m_caret), character);
        }
        const bool feed = character == '\n';
        if (character < ' ' && !(feed && multiline)) continue;
        room -= character > 0xFFFF ? 2 : 1;
        // The limit counts UTF-16 units. With one left, a character above 0xFFFF needs two, so it
        // and the rest of the typed text are dropped.
        if (room < 0) break;
        std::string bytes;
        AppendCharacter(bytes, character);
        m_value.insert(m_caret, bytes);
        m_caret += bytes.size();
        changed = true;
    }
    if (changed) Changed();
}

void TextInput::Use(Key key) {
    switch (key) {
        case Key::Return:
            if (multiline && !submitOnReturn) return Insert("\n");
            // Comes before the handler, which may focus an input again.
            EndInput();
            return onSubmit(Owner());
        case Key::Backspace:
            return Erase(Before(m_value, m_caret), m_caret);
        case Key::Delete:
            return Erase(m_caret, Behind(m_value, m_caret));
        case Key::Left:
            m_caret = Before(m_value, m_caret);
            break;
        case Key::Right:
            m_caret = Behind(m_value, m_caret);
            break;
        case Key::Home:
            m_caret = 0;
            break;
        case Key::End:
            m_caret = m_value.size();
            break;
        case Key::Escape:
            return EndInput();
        default:
            break;
    }
}

void TextInput::Erase(size_t from, size_t to) {
    // Backspace at the start and Delete at the end come here with equal offsets; no handler is
    // called.
    if (from == to) return;
    m_value.erase(from, to - from);
    m_caret = from;
    Changed();
}

/// Handlers that set the value again are not called for that.
void TextInput::Changed() {
    if (!m_changing) {
        m_changing = true;
        onChange(Owner());
        m_changing = false;
    }
    Show();
}

void TextInput::Show() {
    // A value may be set before OnWake has found the label; OnWake calls Show itself.
    if (!m_label) return;
    const bool empty = m_value.empty();
    m_label->SetText(empty ? m_placeholder : m_value);
    m_label->SetAlpha(empty ? PlaceholderAlpha : 1);
    m_label->SetCaret(Focused() ? static_cast<int>(m_caret) : -1);
}

}  // namespace toolkit
