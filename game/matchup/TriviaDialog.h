/*
 * Declares a dialog of three texts with nothing to select, whose closing leaves NONE as the
 * number.
 */
#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"

namespace game {

/// A page of knowledge about baseball.
class TriviaDialog : public UtilUIDialogBase {
public:
    // Each call replaces all three texts and the callback of the call before.
    void Show(const std::string& strTrivia, const std::string& strTitle, const std::string& strText,
              std::function<void(int)> closeCallback);

    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Trivia, m_Title, m_Text)

private:
    Need<Label> m_Trivia, m_Title, m_Text;
};

}  // namespace game
