#pragma once

#include <functional>
#include <string>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"

namespace game {

/// A dialog with a title, a text and buttons that are told by their numbers. Closing it reports -1.
class TextDialog : public UtilUIDialogBase {
public:
    /// Shown again while it is open it takes the new texts and callback; the old one isn't called.
    virtual void Show(const std::string& strTitle, const std::string& strComment,
                      std::function<void(int)> closeCallback, bool bAutoScreenFade);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;
    bool IsQuestion() const override { return true; }

    FIELDS_OF(UtilUIDialogBase, m_cTitle, m_cComment)

protected:
    Need<Label> m_cTitle;
    Need<Label> m_cComment;
};

/// Two choices: 0 yes, 1 no.
class YesNoDialog2016 : public TextDialog {};

/// One choice: 0.
class YesDialog : public TextDialog {};

}  // namespace game
