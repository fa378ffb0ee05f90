/*
 * Switches between the slim and the normal header and writes cost and strength into them. Show
 * picks the header and refreshes the numbers from DugoutData::topData; the other two update
 * methods overwrite them with values from the caller. Slim and normal labels are written together,
 * so the hidden header has the same numbers.
 */
#include "game/dugout/lists/DugoutHeaderUI.h"

#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/DugoutData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/CommonMenuDialog.h"

namespace game {

using Dugout::DugoutData;

COMPONENT(DugoutHeaderUI)

void DugoutHeaderUI::Show(HeaderType type, bool menuEnabled) {
    using enum HeaderType;
    const bool isNormal = type == NORMAL_FIELD || type == NORMAL_BULLPEN;
    m_SlimHeader->SetActive(type == SLIM);
    m_NormalHeader->SetActive(isNormal);
    if (isNormal) {
        m_NormalHeaderField->SetActive(type == NORMAL_FIELD);
        m_NormalHeaderBullpen->SetActive(type == NORMAL_BULLPEN);
    }
    if (type != NONE) UpdateParameter();
    m_MenuButton->SetActive(menuEnabled);
}

void DugoutHeaderUI::UpdateParameter() {
    const auto& top = DugoutData::topData;
    // Without data from the server the labels keep their old text.
    if (!top) return;
    UpdateTotalCost(top->memberData.m_TotalCost);
    DugoutCapacityUtil::Debug_BonusCapa(top->totalCapa);
    for (const auto& label : {m_SlimHeaderTotalPoint, m_NormalHeaderTotalPoint}) {
        label->SetText(std::to_string(top->totalCapa));
    }
}

void DugoutHeaderUI::UpdateTotalCost(int cost) {
    // Before the data has arrived the limit reads 0, as in "120/0".
    const int most = DugoutData::topData ? DugoutData::topData->myData.maxAtk : 0;
    for (const auto& label : {m_SlimHeaderCost, m_NormalHeaderCost}) {
        label->SetText(fmt::format("{}/{}", cost, most));
    }
}

void DugoutHeaderUI::UpdateTotalCapa(int64_t capa) {
    if (DugoutData::topData) {
        DugoutCapacityUtil::Debug_BonusCapa(DugoutData::topData->changeAfterTotalCapa);
    }
    for (const auto& label : {m_SlimHeaderTotalPoint, m_NormalHeaderTotalPoint}) {
        label->SetText(std::to_string(capa));
    }
}

void DugoutHeaderUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // The sound comes with each click, the dialog only with the button of this name.
    if (obj->Name() == "MenuButton") Dialog<CommonMenuDialog>()->Show(nullptr, {}, "");
}

}  // namespace game
