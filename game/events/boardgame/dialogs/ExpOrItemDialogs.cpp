#include "game/events/boardgame/dialogs/ExpOrItemDialogs.h"

#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SugorokuGame::ChooseExpOrItemDialog)
COMPONENT(SugorokuGame::ExpOrItemConfirmDialog)
COMPONENT(SugorokuGame::GetExpOrItemDialog)

}  // namespace game

namespace game::SugorokuGame {

void ChooseExpOrItemDialog::Show(int id, CloseCallback callback) {
    m_Id = id;
    m_Callback = std::move(callback);
    ShowSquare(id);
    Open(nullptr);
}

void ChooseExpOrItemDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    SetButtonEnable(false);
    const auto onFailure = [this] {
        // What he got the last time isn't his again.
        if (SugorokuGameData::topData) SugorokuGameData::topData->expOrItem = {};
        m_Callback(0);
    };
    const auto onAnswer = [this, nNum, onFailure](int answer) {
        if (answer != YES) return SetButtonEnable(true);
        CloseWith(nNum);
        SugorokuGameUtil::DBRequsetChooseItem(
            nNum, Bind(this, &ChooseExpOrItemDialog::ShowGetExpOrItemDialog),
            Bind(this, onFailure));
    };
    Dialog<ExpOrItemConfirmDialog>()->Show(nNum, Bind(this, onAnswer));
}

void ChooseExpOrItemDialog::ShowGetExpOrItemDialog() {
    const ExpOrItem& taken = SugorokuGameData::Top().expOrItem;
    const auto onClose = [this, number = taken.itemNo](int) { m_Callback(number); };
    Dialog<GetExpOrItemDialog>()->Show(m_Id, taken, Bind(this, onClose));
}

void ExpOrItemConfirmDialog::Show(int number, CloseCallback callback) {
    for (int i = 0; i < static_cast<int>(m_Items.size()); ++i) {
        m_Items[i]->SetActive(i + 1 == number);
    }
    Open(std::move(callback));
}

std::string GetExpOrItemDialog::TextOf(const ExpOrItem& taken) {
    std::string text;
    for (size_t i = 0; i < taken.items.size(); ++i) {
        if (i > 0) text += i + 1 == taken.items.size() ? "\nさらに" : "\n";
        text += taken.items[i].name + "を獲得!";
    }
    return taken.levelUp ? text + "\nレベルアップしました!" : text;
}

void GetExpOrItemDialog::Show(int id, const ExpOrItem& taken, CloseCallback callback) {
    m_number = taken.itemNo;
    ShowSquare(id);
    for (const auto& item : m_Items) item->SetLocalScale({1, 0, 1});
    OpenAndReveal(TextOf(taken), std::move(callback));
}

Routine GetExpOrItemDialog::Turn() {
    const bool isShown = m_number >= 1 && m_number <= static_cast<int>(m_Items.size());
    if (isShown) Flip(m_Items[m_number - 1], true, 0);
    co_return;
}

}  // namespace game::SugorokuGame
