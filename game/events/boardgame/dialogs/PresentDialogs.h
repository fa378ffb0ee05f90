#pragma once

#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

/// Three boxes: the player opens one of them.
class SelectPresentDialog : public ChoiceDialog {
public:
    Answer<int> Show(int id);

    FIELDS_OF(SquareDialog, m_Buttons)

protected:
    Answer<int> Confirm(int number) override;

private:
    std::vector<Ref<SpriteView>> m_Buttons;
};

class PresentConfirmDialog : public ConfirmDialog {
public:
    Answer<int> Show(int number);

    FIELDS_OF(UtilUIDialogBase, m_Text)

private:
    Need<Label> m_Text;
};

/// Base of what shows after a choice: pictures turn up, then a text. Until then it can't be closed.
class RevealDialog : public SquareDialog {
public:
    FIELDS_OF(SquareDialog, m_Text)

protected:
    Answer<int> OpenAndReveal(const std::string& text);
    virtual Routine Turn() = 0;
    /// To its full height, or flat.
    static void Flip(const Ref<Node>& picture, bool isUp, float delay);

private:
    Routine Reveal();

    Need<Label> m_Text;
};

/// What was in the box, and in the others.
class GetPresentDialog : public RevealDialog {
public:
    Answer<int> Show(int id, int number, const std::vector<SelectItem>& items);

    FIELDS_OF(RevealDialog, m_Buttons, m_Items)

protected:
    Routine Turn() override;

private:
    std::vector<Ref<SpriteView>> m_Buttons;
    std::vector<Ref<PictureView>> m_Items;
    int m_number = 1;
};

/// On bonus stages there is something on top.
class GetBonusPresentDialog : public RevealDialog {
public:
    Answer<int> Show(int id, const SelectItem& item, const SelectItem& bonus);

    FIELDS_OF(RevealDialog, m_GetItemTexture, m_GetBonusItemTexture)

protected:
    Routine Turn() override;

private:
    Need<PictureView> m_GetItemTexture, m_GetBonusItemTexture;
};

}  // namespace game::SugorokuGame
