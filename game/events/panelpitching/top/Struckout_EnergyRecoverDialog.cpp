/*
 * Offers three ways to get energy back and turns the chosen one into a cost and an item count.
 * Show keeps the callback, fills the three rows and plays the opening animation; a click then
 * leaves its choice in m_nSelectNo and plays the closing one. UseOf works from its arguments
 * alone, so it can price a choice without an open dialog.
 */
#include "game/events/panelpitching/top/Struckout_EnergyRecoverDialog.h"

#include <algorithm>

#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::Struckout {

COMPONENT(Struckout_EnergyRecoverDialog)

Struckout_EnergyRecoverDialog::Use Struckout_EnergyRecoverDialog::UseOf(int select, int aceCans,
                                                                        int missingEnergy) {
    constexpr int can = 1, aceCan = 13;
    if (select == SELECT_Potion) return {missingEnergy, can, 1};
    if (select == SELECT_Potion_Ace) return {1, aceCan, 1};
    // SELECT_CLOSE and unknown choices give a Use of zeros.
    if (select != SELECT_Potion_Aces) return {};
    // Each ace can restores one point, so 3 cans for 5 missing points spend 3, while 8 cans spend
    // only 5.
    const int count = std::min(aceCans, missingEnergy);
    return {count, aceCan, count};
}

void Struckout_EnergyRecoverDialog::Show(int nNormalKanCount, int nAceKanCount, int nUseNum,
                                         CloseCallback callback) {
    constexpr const char *can = "img/item/1.jpg", *aceCan = "img/item/13.jpg";
    constexpr int all = 5;
    SetCloseCallback(std::move(callback));
    ShowRow(SELECT_Potion, can, nNormalKanCount, 1);
    ShowRow(SELECT_Potion_Ace, aceCan, nAceKanCount, 1);
    ShowRow(SELECT_Potion_Aces, aceCan, nAceKanCount, nUseNum);
    // With 5 points missing, 7 cans promise the full recovery and 2 cans promise 2 points. Without
    // a can the row still names the full recovery, but ShowRow has hidden its button.
    const bool isAll = nAceKanCount < 1 || (nUseNum == all && nAceKanCount >= all);
    m_Rows.at(SELECT_Potion_Aces)
        .m_Title->SetText(
            isAll ? "5個で[ffff00]エナジー全回復[-]"
                  : fmt::format("[ffff00]エナジーを{}個[-]回復", std::min(nAceKanCount, nUseNum)));
    PlayInAnimation(nullptr);
}

void Struckout_EnergyRecoverDialog::ShowRow(int row, const char* picture, int count, int used) {
    const Row& shown = m_Rows.at(static_cast<size_t>(row));
    StruckoutUtil::ShowPicture(shown.m_ItemTexture, picture);
    shown.m_Button->SetActive(count >= 1);
    shown.m_ItemCountLabel->SetText(
        count < 1 ? "所持数が不足しています。"
                  : fmt::format("所持数{}→[AAAAFF]{}[-]", count, std::max(count - used, 0)));
}

void Struckout_EnergyRecoverDialog::OnClickSelect(const Ref<Node>& obj, int nNum) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name().find("recovery") == std::string::npos) return;
    // The buttons count from 1, the SELECT_ constants from 0: 3 becomes SELECT_Potion_Aces.
    m_nSelectNo = nNum - 1;
    PlayOutAnimation(nullptr);
}

void Struckout_EnergyRecoverDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = SELECT_CLOSE;
    PlayOutAnimation(nullptr);
}

}  // namespace game::Struckout
