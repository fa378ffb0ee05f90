#pragma once

#include <string>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::SugorokuGame {

/// Base of the event's dialogs. A button for "Close" answers NONE.
class SugorokuDialog : public UtilUIDialogBase {
public:
    void OnClickClose(const Ref<Node>& obj) override;

protected:
    /// A routine waits for the answer.
    Answer<int> Open(Action onOpen = nullptr);
    void CloseWith(int number);  // that is the answer
    /// A picture of the event's bundle.
    static void ShowTexture(const Ref<PictureView>& view, const std::string& name);
};

/// Base of those that belong to a square: its picture on the stage's ground, under its title. A
/// template may leave out any of them.
class SquareDialog : public SugorokuDialog {
public:
    FIELDS_OF(UtilUIDialogBase, m_PanelBG, m_PanelImage, m_Title)

protected:
    void ShowSquare(int id) { ShowSquare(id, id); }
    void ShowSquare(int id, int titleId);

private:
    Ref<SpriteView> m_PanelBG, m_PanelImage, m_Title;
};

/// Base of those that offer a choice, and ask once more whether it is meant. Then a routine goes on
/// at once, while the dialog slides out.
class ChoiceDialog : public SquareDialog {
public:
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

protected:
    virtual Answer<int> Confirm(int number) = 0;

private:
    Routine Choose(int number);
};

/// Base of the second question: "YesButton", or any other for no.
class ConfirmDialog : public SugorokuDialog {
public:
    void OnClickMisc(const Ref<Node>& obj) override;
};

/// Base of those that tell how something went. Both ends have a group of widgets.
class OutcomeDialog : public SugorokuDialog {
public:
    FIELDS_OF(UtilUIDialogBase, m_Success, m_Fail, m_SuccessTitle, m_FailTitle)

protected:
    /// The names of their titles in the bundle.
    void ShowOutcome(bool isSuccess, const char* success, const char* fail);
    /// Into the labels of that name in both groups.
    void ShowText(const std::string& text);
    /// For Open: a voice, unless it is empty.
    static Action Say(const std::string& voice);

private:
    Need<Node> m_Success, m_Fail;
    Need<PictureView> m_SuccessTitle, m_FailTitle;
};

}  // namespace game::SugorokuGame
