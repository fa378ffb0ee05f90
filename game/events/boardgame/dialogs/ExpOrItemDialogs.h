#pragma once

#include <vector>

#include "game/events/boardgame/dialogs/PresentDialogs.h"

namespace game::SugorokuGame {

/// Experience or an item: the player takes one.
class ChooseExpOrItemDialog : public SquareDialog {
public:
    /// The callback runs when he has seen what he got, or when nothing came of it.
    void Show(int id, CloseCallback callback);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

private:
    void ShowGetExpOrItemDialog();

    int m_Id = 0;
    CloseCallback m_Callback;
};

class ExpOrItemConfirmDialog : public ConfirmDialog {
public:
    void Show(int number, CloseCallback callback);

    FIELDS_OF(UtilUIDialogBase, m_Items)

private:
    std::vector<Ref<Node>> m_Items;  // a preview of each
};

class GetExpOrItemDialog : public RevealDialog {
public:
    void Show(int id, const ExpOrItem& taken, CloseCallback callback);

    FIELDS_OF(RevealDialog, m_Items)

protected:
    Routine Turn() override;

private:
    static std::string TextOf(const ExpOrItem& taken);

    std::vector<Ref<Node>> m_Items;
    int m_number = 1;
};

}  // namespace game::SugorokuGame
