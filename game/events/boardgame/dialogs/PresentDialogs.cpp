#include "game/events/boardgame/dialogs/PresentDialogs.h"

#include <algorithm>
#include <array>

#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::SelectPresentDialog)
COMPONENT(SugorokuGame::PresentConfirmDialog)
COMPONENT(SugorokuGame::GetPresentDialog)
COMPONENT(SugorokuGame::GetBonusPresentDialog)

}  // namespace game

namespace game::SugorokuGame {

// The choice

void SelectPresentDialog::Show(int id, std::function<void(int)> bonus, CloseCallback callback) {
    m_Id = id;
    bonusCallback = std::move(bonus);
    ShowSquare(id);
    for (const auto& box : m_Buttons) box->SetSprite(fmt::format("present_{}", id));
    Open(std::move(callback));
}

void SelectPresentDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    SetButtonEnable(false);
    const auto onAnswer = [this, nNum](int answer) {
        if (answer != YES) return SetButtonEnable(true);
        CloseWith(nNum);
        const auto show = [this, nNum] { ShowGetPresentDialog(nNum); };
        SugorokuGameUtil::DBRequsetSelectItem(nNum, Bind(this, show), nullptr);
    };
    Dialog<PresentConfirmDialog>()->Show(nNum, Bind(this, onAnswer));
}

void SelectPresentDialog::ShowGetPresentDialog(int number) {
    const TopData& top = SugorokuGameData::Top();
    std::vector<SelectItem> items = top.presentItem.items;
    const auto found = std::ranges::find_if(items, &SelectItem::isBonus);
    const std::optional<SelectItem> bonus =
        found == items.end() ? std::nullopt : std::optional(*found);
    if (bonus) items.erase(found);
    if (number < 1 || number > static_cast<int>(items.size())) return;
    if (bonus && !SugorokuGameUtil::IsNormalMap(top.stage.stageId)) {
        Dialog<GetBonusPresentDialog>()->Show(m_Id, items[number - 1], *bonus, bonusCallback,
                                              nullptr);
    } else {
        Dialog<GetPresentDialog>()->Show(m_Id, number, items, nullptr);
    }
}

void PresentConfirmDialog::Show(int number, CloseCallback callback) {
    constexpr std::array names{"左", "真ん中", "右"};
    m_Text->SetText(std::string(names.at(number - 1)) + "でよろしいですか");
    Open(std::move(callback));
}

// What it was

void RevealDialog::OpenAndReveal(const std::string& text, CloseCallback callback) {
    m_Text->SetText(text);
    m_Text->SetAlpha(0);
    Open(std::move(callback), [this] { StartRoutine(Reveal()); });
}

void RevealDialog::Flip(const Ref<Node>& picture, bool isUp, float delay) {
    Tween::Scale(picture, {.y = isUp ? 1.0f : 0.0f},
                 {.seconds = 0.25f, .delay = delay, .easing = Easing::Linear});
}

Routine RevealDialog::Reveal() {
    SetButtonEnable(false);
    co_await Turn();
    co_await Seconds(0.5f);
    const auto show = [this](float alpha) { m_Text->SetAlpha(alpha); };
    const auto fade = Tween::Value(*this, 0, 1, show, {.seconds = 0.5f, .easing = Easing::Linear});
    co_await fade;
    SetButtonEnable(true);
}

void GetPresentDialog::Show(int id, int number, const std::vector<SelectItem>& items,
                            CloseCallback callback) {
    m_number = number;
    ShowSquare(id);
    for (const auto& box : m_Buttons) {
        box->SetSprite(fmt::format("present_{}", id));
        box->Owner().SetLocalScale(Vec3(1));
    }
    for (size_t i = 0; i < m_Items.size(); ++i) {
        m_Items[i]->Owner().SetLocalScale({1, 0, 1});
        ShowRowPicture(m_Items[i], i < items.size() ? items[i].GetItemURL() : "");
    }
    OpenAndReveal(items.at(number - 1).name + "\nをGET!", std::move(callback));
}

Routine GetPresentDialog::Turn() {
    Flip(&m_Buttons.at(m_number - 1)->Owner(), false, 0);
    Flip(&m_Items.at(m_number - 1)->Owner(), true, 0.25f);
    co_return;
}

void GetBonusPresentDialog::Show(int id, const SelectItem& item, const SelectItem& bonus,
                                 std::function<void(int)> bonusCallback, CloseCallback callback) {
    ShowSquare(id);
    for (const auto& [view, shown] :
         {std::pair(m_GetItemTexture, &item), std::pair(m_GetBonusItemTexture, &bonus)}) {
        view->Owner().SetLocalScale({1, 0, 1});
        ShowRowPicture(view, shown->GetItemURL());
    }
    const auto onClose = [bonusCallback, callback, count = bonus.addCount](int number) {
        if (bonusCallback) bonusCallback(count);
        if (callback) callback(number);
    };
    OpenAndReveal(fmt::format("{}\nをGET！\n{}\nをおまけでGET！", item.name, bonus.name), onClose);
}

Routine GetBonusPresentDialog::Turn() {
    Flip(&m_GetItemTexture->Owner(), true, 0);
    Flip(&m_GetBonusItemTexture->Owner(), true, 0.25f);
    co_return;
}

}  // namespace game::SugorokuGame
