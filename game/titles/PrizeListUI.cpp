/*
 * Shows a category's titles by pages and lets the player wear one or take it off. Show empties the
 * shared page, draws the bare list and starts Fetch, which has the reply stored in
 * PrizeData::topData and draws again through Setup. Buttons and swipes both go through Turn, which
 * checks the page against the count from the last reply. After a change, Offer calls Show, so the
 * list starts again at page 0.
 */
#include "game/titles/PrizeListUI.h"

#include <cmath>

#include "game/resources/GuiSoundHelper.h"
#include "game/titles/PrizeDetailDialog.h"
#include "game/titles/PrizeItemUI.h"
#include "game/titles/PrizeMainScene.h"
#include "game/titles/PrizeRemoveDialog.h"
#include "game/titles/PrizeRowSlide.h"
#include "game/titles/PrizeUtil.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PrizeListUI)

using Prize::PrizeData;
using Prize::PrizeListData;

void PrizeListUI::OnEnable() {
    World::Get<SceneGestures>().onSwipeEnd.Add(this, &PrizeListUI::onSwipeEnd);
}

void PrizeListUI::OnDisable() {
    World::Get<SceneGestures>().onSwipeEnd.Remove(this);
}

void PrizeListUI::Show(int categoryID) {
    m_SelectCategoryID = categoryID;
    m_Page = 0;
    PrizeData::topData.prizeList.clear();
    // With a count of 0, both paging buttons are hidden and Turn refuses every page until the
    // reply comes.
    PrizeData::topData.maxPageCount = 0;
    Owner().SetActive(true);
    Setup();
    m_List->empty->SetActive(false);  // nobody knows yet
    StartRoutine(Fetch(0));
}

Routine PrizeListUI::Fetch(int page) {
    const auto stay = [this] { Setup(); };
    co_await PrizeUtil::DBRequestPrizeList(m_SelectCategoryID, page).OrElse(stay);
    // m_Page changes after the answer, so a failed request leaves the old page and its buttons in
    // place.
    m_Page = page;
    Setup();
}

void PrizeListUI::Setup() {
    UpdatePagingButton();
    ShowSlidingIn<PrizeItemUI>(*m_List, PrizeData::topData.prizeList);
}

// Pages

void PrizeListUI::UpdatePagingButton() {
    m_PrevButton->SetActive(m_Page > 0);
    m_NextButton->SetActive(m_Page + 1 < PrizeData::topData.maxPageCount);
}

void PrizeListUI::Turn(int pages) {
    const int page = m_Page + pages;
    if (page >= 0 && page < PrizeData::topData.maxPageCount) StartRoutine(Fetch(page));
}

void PrizeListUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "PrevButton") Turn(-1);
    if (obj->Name() == "NextButton") Turn(1);
}

void PrizeListUI::onSwipeEnd(const Swipe& sw) {
    constexpr float ShortestSwipe = 10;  // pixels
    const Vec2 way = sw.Direction();
    if (GUIOverlayManager::I()->IsActiveBlockTouch() || glm::length(way) <= ShortestSwipe) return;
    // A way of (30, -12) is more sideways than upright, and its x > 0 turns back a page; (-30,
    // -12) turns to the next.
    if (std::abs(way.x) > std::abs(way.y)) Turn(way.x > 0 ? -1 : 1);
}

// Titles

void PrizeListUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    const PrizeListData& title = PrizeData::topData.prizeList[nNum];
    if (title.isGet) StartRoutine(Offer(title));
}

// Takes the title by value: the routine outlives the click, and topData.prizeList may be replaced
// while it waits.
Routine PrizeListUI::Offer(PrizeListData title) {
    const Ref<PrizeDetailDialog> dialog =
        title.selected ? Dialog<PrizeRemoveDialog>() : Dialog<PrizeDetailDialog>();
    const Answer<int> choice;
    dialog->Show(title, choice);
    if (co_await choice != UtilUIDialogBase::YES) co_return;
    if (title.selected) {
        co_await PrizeUtil::DBRequestPrizeRemove();
    } else {
        co_await PrizeUtil::DBRequestPrizeSet(title.id);
    }
    Show(m_SelectCategoryID);
}

void PrizeListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_MainScene->BackCategory();
}

}  // namespace game
