/*
 * Lets the player change a text and hands the result to a callback. Deciding tests the typed text
 * with FaultOf, then sets what shall happen on closing: deliver the text from EscapeMessage, or
 * report the fault and open the dialog again. The close callback must therefore be set before the
 * closing animation starts. The derived dialogs say which marks are replaced and how long a text
 * may be.
 */
#include "game/dugout/development/DugoutMessageEditDialog.h"

#include "engine/text/Utf8.h"
#include "game/app/Common.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

COMPONENT(DugoutFarmMessageEditDialog)
COMPONENT(DugoutTradeMessageEditDialog)

namespace {

/// The server can't take these.
std::string ReplaceMarks(std::string_view text, bool apostrophes) {
    std::string clean;
    // Going byte by byte is enough for UTF-8: the marks sought are ASCII, and such bytes don't
    // occur inside longer characters. A "\r\n" becomes two spaces.
    for (const char c : text) {
        if (c == '"') {
            clean += "”";
        } else if (c == '\'' && apostrophes) {
            clean += "’";
        } else {
            clean += c == '\n' || c == '\r' ? ' ' : c;
        }
    }
    return clean;
}

}  // namespace

void DugoutMessageEditDialog::Show(const std::string& text, TextCallback onDecide) {
    m_text = text;
    m_onDecide = std::move(onDecide);
    m_nSelectNo = NONE;
    m_Input->SetValue(text);
    // Drops the callback of the last use; otherwise closing without a decision would deliver the
    // old text again.
    SetCloseCallback(nullptr);
    PlayInAnimation(nullptr);
}

void DugoutMessageEditDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "DecideButton") OnClickOK(obj);
}

void DugoutMessageEditDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    TextInput::EndInput();
    m_nSelectNo = YES;
    const std::string fault = FaultOf(m_Input->Value());
    if (fault.empty()) {
        const std::string text = EscapeMessage(m_Input->Value());
        // Holds copies, because a later Show overwrites the members.
        SetCloseCallback([onDecide = m_onDecide, text](int) { onDecide(text); });
    } else {
        // Starts again from m_text, the text before the change, so what the player typed is not
        // kept.
        const auto again = Bind(this, [this](int) { Show(m_text, m_onDecide); });
        SetCloseCallback(
            [fault, again](int) { Dialog<YesDialog>()->Show("実行エラー", fault, again, true); });
    }
    PlayOutAnimation(nullptr);
}

void DugoutMessageEditDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

std::string DugoutFarmMessageEditDialog::EscapeMessage(const std::string& typed) const {
    return ReplaceMarks(typed, true);
}

std::string DugoutFarmMessageEditDialog::FaultOf(const std::string& typed) const {
    // Measured before the marks are replaced, which swaps one unit for one and so keeps the
    // length. Ten kana pass; a character beyond U+FFFF, as many emoji are, counts as 2.
    constexpr int LONGEST = 10;  // in UTF-16 units
    return engine::Utf16Length(typed) > LONGEST ? "[ff0000]１０文字以内で入力してください[-]" : "";
}

std::string DugoutTradeMessageEditDialog::EscapeMessage(const std::string& typed) const {
    // Apostrophes stay here, and with FaultOf not overridden no length is refused.
    return ReplaceMarks(Common::UpdateValidEncoding(typed), false);
}

}  // namespace game
