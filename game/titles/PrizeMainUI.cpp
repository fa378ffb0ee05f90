/*
 * Lists the categories from PrizeData::topData, opens the one that is clicked and offers to take
 * off the worn title. Show draws the known data at once, while UpdateList asks the server first
 * and draws when the answer or a failure comes. Both end in Setup, which also restarts the wait of
 * m_EasterEgg.
 */
#include "game/titles/PrizeMainUI.h"

#include "game/app/SceneType.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/titles/PrizeCategoryItemUI.h"
#include "game/titles/PrizeMainScene.h"
#include "game/titles/PrizeRemoveDialog.h"
#include "game/titles/PrizeRowSlide.h"
#include "game/titles/PrizeUtil.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PrizeMainUI)

using Prize::PrizeData;

void PrizeMainUI::Show() {
    Owner().SetActive(true);
    Setup();
}

void PrizeMainUI::UpdateList() {
    Owner().SetActive(true);
    StartRoutine(Fetch());
}

Routine PrizeMainUI::Fetch() {
    // After a failure, the categories already known are drawn again.
    const auto stay = [this] { Setup(); };
    co_await PrizeUtil::DBRequestCategoryList().OrElse(stay);
    Setup();
}

void PrizeMainUI::Hide() {
    m_EasterEgg->CountReset();
    Owner().SetActive(false);
}

void PrizeMainUI::Setup() {
    m_EasterEgg->CountReset();
    ShowSlidingIn<PrizeCategoryItemUI>(*m_List, PrizeData::topData.categoryList);
    SetupRemoveButton();
}

void PrizeMainUI::SetupRemoveButton() {
    const bool wearsOne = PrizeData::topData.selected.id != 0;
    SetUsable(*m_RemoveButton, wearsOne);
}

void PrizeMainUI::OnClickSelect(const Ref<Node>&, int nNum) {
    const int id = PrizeData::topData.categoryList[nNum].id;
    // Such a row has its button disabled as well, in PrizeCategoryItemUI::Setup.
    if (id == 0) return;
    GuiSoundHelper::PlayOKSound();
    m_MainScene->OpenCategory(id);
}

void PrizeMainUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    m_EasterEgg->CountReset();
    if (obj->Name() == "RemoveButton") StartRoutine(OfferRemoval());
}

Routine PrizeMainUI::OfferRemoval() {
    const Answer<int> choice;
    Dialog<PrizeRemoveDialog>()->Show(PrizeData::topData.selected, choice);
    if (co_await choice != UtilUIDialogBase::YES) co_return;
    co_await PrizeUtil::DBRequestPrizeRemove();
    // A successful removal has reset topData.selected, so the button becomes unusable; otherwise
    // it stays as it was.
    SetupRemoveButton();
}

void PrizeMainUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    OpenScene(SceneType::MATCHUP_2016);
}

}  // namespace game
