/*
 * Breaks a message into lines, puts it on the node's text mesh and derives the height by which a
 * dialog stacks this part.
 */
#include "game/ui/dialogs/DialogPartsText.h"

#include "engine/text/Text3D.h"
#include "game/app/Debug.h"
#include "game/ui/widgets/AutoBreakText.h"

namespace game {

COMPONENT(DialogPartsText)

void DialogPartsText::SetText(const std::string& message) {
    const auto mesh = Get<Text3D>();
    if (!mesh) {
        Debug::LogError("cannot find DialogText");
        return;
    }
    const std::string text = AutoBreakText::GetAutoBreakedText(message, insertLineBreak);
    mesh->text = text;
    // Counted in the broken text, so inserted breaks count too: two breaks at font size 20 give
    // 80.
    m_Height = static_cast<float>(2 * AutoBreakText::GetLineBreakeCount(text) * mesh->fontSize);
}

}  // namespace game
