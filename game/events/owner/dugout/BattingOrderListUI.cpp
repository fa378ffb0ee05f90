/*
 * Shows the batting order and lets two taps exchange two players. The first tap is kept in
 * m_curSelect; the second starts ChangePlaces, which sends a changed copy of the team through the
 * scene and then draws the rows anew. Back returns to the field, and OK finishes the change before
 * it moves on to the bullpen.
 */
#include "game/events/owner/dugout/BattingOrderListUI.h"

#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/dugout/DugoutMainScene.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::Management {

COMPONENT(Management::BattingOrderListUI)

void BattingOrderListUI::Show() {
    Owner().SetActive(true);
    ShowPlayers();
    PlayInAnimation(nullptr);
}

void BattingOrderListUI::ShowPlayers() {
    int place = 0;
    for (const Ref<CharaListItem>& row : m_LineupObj) {
        // Places count from 1 but rows from 0, hence the increment first: row 0 shows
        // DUGOUT_LINEUP(1).
        const Chara& card = m_MainScene->Team().GetLineup()[DUGOUT_LINEUP(++place)];
        row->Owner().SetActive(bool(card));  // an empty place takes no taps
        if (card) row->Init(card);
    }
    // No marker has the index -1, so this turns all of them off.
    Select(-1);
}

void BattingOrderListUI::Select(int place) {
    m_curSelect = place;
    for (int i = 0; i < int(m_SelectionMarker.size()); ++i) {
        m_SelectionMarker[size_t(i)]->SetActive(i == place);
    }
}

void BattingOrderListUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    const int first = m_curSelect;
    if (first < 0) return Select(nNum);
    // Cleared before the comparison, so a second tap on the same row only takes the selection
    // back.
    Select(-1);
    if (first == nNum) return;
    StartRoutine(ChangePlaces(m_LineupObj.at(size_t(first))->GetCharaData(),
                              m_LineupObj.at(size_t(nNum))->GetCharaData()));
}

Routine BattingOrderListUI::ChangePlaces(Chara card, Chara other) {
    // A copy: the scene's own team stays as it is until the request has come back.
    EventLineup changed = m_MainScene->Team();
    changed.ExchangePlaces(card, other, true);
    co_await m_MainScene->DBRequestChangeChara(changed, &ManagementUtil::OnErrorHandlingToTopScene);
    ShowPlayers();
}

void BattingOrderListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_MainScene->ChangeMainView(DugoutMainScene::MainView::FIELD);
}

void BattingOrderListUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(Decide());
}

Routine BattingOrderListUI::Decide() {
    co_await m_MainScene->FinishChange();
    m_MainScene->ChangeMainView(DugoutMainScene::MainView::BULLPEN);
}

}  // namespace game::Management
