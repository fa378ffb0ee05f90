#pragma once

#include <functional>
#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

/// Three boxes: the player opens one of them.
class SelectPresentDialog : public SquareDialog {
public:
    /// Closes as soon as a box is chosen; what was in it shows afterwards. `bonusCallback` gets the
    /// tickets that came on top.
    void Show(int id, std::function<void(int)> bonusCallback, CloseCallback callback);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(SquareDialog, m_Buttons)

private:
    void ShowGetPresentDialog(int number);

    std::vector<Ref<SpriteView>> m_Buttons;
    int m_Id = 0;
    std::function<void(int)> bonusCallback;
};

class PresentConfirmDialog : public ConfirmDialog {
public:
    void Show(int number, CloseCallback callback);

    FIELDS_OF(UtilUIDialogBase, m_Text)

private:
    Need<Label> m_Text;
};

/// Base of what shows after a choice: pictures turn up, then a text. Until then it can't be closed.
class RevealDialog : public SquareDialog {
public:
    FIELDS_OF(SquareDialog, m_Text)

protected:
    void OpenAndReveal(const std::string& text, CloseCallback callback);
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
    void Show(int id, int number, const std::vector<SelectItem>& items, CloseCallback callback);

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
    void Show(int id, const SelectItem& item, const SelectItem& bonus,
              std::function<void(int)> bonusCallback, CloseCallback callback);

    FIELDS_OF(RevealDialog, m_GetItemTexture, m_GetBonusItemTexture)

protected:
    Routine Turn() override;

private:
    Need<PictureView> m_GetItemTexture, m_GetBonusItemTexture;
};

}  // namespace game::SugorokuGame
