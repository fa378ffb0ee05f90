/*
 * Declares three dialogs used in turn: the choice, its confirmation through the Confirm override,
 * and the reveal, whose Show stores what Turn later needs.
 */
#pragma once

#include <vector>

#include "game/events/boardgame/dialogs/PresentDialogs.h"

namespace game::SugorokuGame {

/// Experience or an item: the player takes one.
class ChooseExpOrItemDialog : public ChoiceDialog {
public:
    Answer<int> Show(int id);

protected:
    Answer<int> Confirm(int number) override;
};

class ExpOrItemConfirmDialog : public ConfirmDialog {
public:
    Answer<int> Show(int number);

    FIELDS_OF(UtilUIDialogBase, m_Items)

private:
    // Number 1 belongs to the first entry, so the order of the nodes matters.
    std::vector<Ref<Node>> m_Items;  // a preview of each
};

class GetExpOrItemDialog : public RevealDialog {
public:
    Answer<int> Show(int id, const ExpOrItem& taken);

    FIELDS_OF(RevealDialog, m_Items)

protected:
    Routine Turn() override;

private:
    static std::string TextOf(const ExpOrItem& taken);

    std::vector<Ref<Node>> m_Items;
    // Counts from 1; Show sets it before the reveal starts.
    int m_number = 1;
};

}  // namespace game::SugorokuGame
