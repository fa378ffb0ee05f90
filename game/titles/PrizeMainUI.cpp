#include "game/titles/PrizeMainUI.h"

#include "game/app/SoundCalls.h"
#include "game/titles/PrizeCategoryItemUI.h"
#include "game/titles/PrizeMainScene.h"
#include "game/titles/PrizeRemoveDialog.h"
#include "game/titles/PrizeRowSlide.h"
#include "game/titles/PrizeUtil.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PrizeMainUI)

using Prize::PrizeCategoryData;
using Prize::PrizeData;

void PrizeMainUI::Show() {
    Owner().SetActive(true);
    Setup();
}

void PrizeMainUI::UpdateList() {
    Owner().SetActive(true);
    const auto setup = Bind(this, &PrizeMainUI::Setup);
    PrizeUtil::DBRequestCategoryList(setup, setup);
}

void PrizeMainUI::Hide() {
    m_EasterEgg->CountReset();
    Owner().SetActive(false);
}

void PrizeMainUI::Setup() {
    m_EasterEgg->CountReset();
    const auto fill = [this](Node& row, const PrizeCategoryData& category, size_t place) {
        row.Get<PrizeCategoryItemUI>()->Setup(category);
        if (m_isOpening) SlideRowIn(row, place);
    };
    m_isOpening = true;
    m_List->Show(PrizeData::topData.categoryList, fill);
    m_isOpening = false;
    SetupRemoveButton();
}

void PrizeMainUI::SetupRemoveButton() {
    const bool wearsOne = PrizeData::topData.selected.id != 0;
    m_RemoveButton->SetEnabled(wearsOne);
    ShowEnabled(m_RemoveButton->Owner(), wearsOne);
}

void PrizeMainUI::OnClickSelect(const Ref<Node>&, int nNum) {
    const int id = PrizeData::topData.categoryList[nNum].id;
    if (id == 0) return;
    SoundCalls::PlayOKSound();
    m_MainScene->OpenCategory(id);
}

void PrizeMainUI::OnClickMisc(const Ref<Node>& obj) {
    SoundCalls::PlayOKSound();
    m_EasterEgg->CountReset();
    if (obj->Name() != "RemoveButton") return;
    Dialog<PrizeRemoveDialog>()->Show(PrizeData::topData.selected,
                                      Bind(this, &PrizeMainUI::SetupRemoveButton));
}

void PrizeMainUI::OnClickBack(const Ref<Node>&) {
    SoundCalls::PlayNoSound();
    OpenScene(SceneType::MATCHUP_2016);
}

}  // namespace game
