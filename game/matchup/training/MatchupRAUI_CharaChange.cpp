/*
 * Shows the selected card and a row for each of the others, and swaps two of them on a tap. Show
 * builds the rows once and keeps them until Reset; a row's index is its place in the list of
 * panels and the number OnClickSelect expects. ChangeBaseCharacter changes the selected id in the
 * shared user data, then exchanges what the two panels show, so the rows need no rebuilding.
 */
#include "game/matchup/training/MatchupRAUI_CharaChange.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/matchup/training/MatchupRAScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(MatchupRACharaListUI)
COMPONENT(MatchupRAUI_CharaChange)

// The rows

MatchupRACharaListUI::Panels MatchupRACharaListUI::CreateListItem(MatchupData::RAData& record) {
    constexpr float RowHeight = 150;
    Panels panels;
    const MatchupData::RAPlayer* selected = record.GetRASelected();
    for (const auto& card : record.lstRA) {
        if (card.get() == selected) continue;
        // Counts rows made, not cards passed, so skipping the selected card leaves no gap. Number
        // 2 sits 300 below the template.
        const size_t number = panels.size();
        Node& row = AddChild(m_ScrollView->Owner(), *m_ListItemBase);
        row.SetName(fmt::format("CharaStatusListItem_Select{:03}", number));
        row.SetLocalPosition(m_ListItemBase->LocalPosition() -
                             Vec3(0, RowHeight * static_cast<float>(number), 0));
        row.SetActive(true);
        objList.push_back(&row);
        panels.push_back(row.GetBelow<MatchupRACharaStatusUI>());
        panels.back()->Setup(record, *card, 0, false);
    }
    return panels;
}

void MatchupRACharaListUI::DestroyCharaList() {
    for (const Ref<Node>& row : std::exchange(objList, {})) {
        row->SetActive(false);
        World::Destroy(row);
    }
}

// The screen

void MatchupRAUI_CharaChange::Show(MatchupData::RAData& raData) {
    Owner().SetActive(true);
    m_BaseCharaStatusUI->Setup(raData, m_MatchupRAScene->Card(), 0, false);
    // Later calls stop here with just the selected card refreshed, so a changed set of cards needs
    // a Reset first.
    if (std::exchange(m_Init, true)) return;
    m_CharaStatusUIList = m_CharaListUI->CreateListItem(raData);
    for (const auto& panel : m_CharaStatusUIList) SetUIButton(*panel->Owner().Parent());
    // Includes the selected card: 5 cards make 4 rows.
    m_PlayerNum->SetText(std::to_string(raData.lstRA.size()));
    MatchupRAScene::ShowBackground(m_BG, "ra_bg1");
}

void MatchupRAUI_CharaChange::Reset() {
    m_Init = false;
    m_CharaStatusUIList.clear();
    m_CharaListUI->DestroyCharaList();
}

void MatchupRAUI_CharaChange::OnClickSelect(const Ref<Node>&, int nNum) {
    // A negative number becomes a huge index and fails the range test.
    const auto row = static_cast<size_t>(nNum);
    if (row >= m_CharaStatusUIList.size()) return;
    GuiSoundHelper::PlayOKSound();
    StartRoutine(ChangeBaseCharacter(row));
}

/// Both turn over, and show each other's card on their way back.
Routine MatchupRAUI_CharaChange::ChangeBaseCharacter(size_t row) {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    MatchupData::RAData& data = m_MatchupRAScene->Data();
    const Ref<MatchupRACharaStatusUI> panel = m_CharaStatusUIList[row];
    // Taken before the id changes, because Card() follows the selection and then returns the card
    // just chosen.
    MatchupData::RAPlayer& before = m_MatchupRAScene->Card();
    data.user.selectedUCId = panel->UDID();

    TweenOptions options;
    options.seconds = 0.25f;
    options.local = true;
    const Ref<Node> selected = m_BaseCharaStatusUI->Owner().Parent();
    const Ref<Node> turned = &panel->Owner();
    Tween::Rotate(selected, {.x = 90}, options);
    const TweenHandle away = Tween::Rotate(turned, {.x = 90}, options);
    // At 90 degrees both are edge-on, so their contents change unseen. Both turns last 0.25
    // seconds, so waiting for one is enough.
    co_await away;
    m_BaseCharaStatusUI->Setup(data, m_MatchupRAScene->Card(), 0, false);
    panel->Setup(data, before, 0, false);
    Tween::Rotate(selected, {.x = 0}, options);
    const TweenHandle back = Tween::Rotate(turned, {.x = 0}, options);
    co_await back;
}

void MatchupRAUI_CharaChange::OnClickBack(const Ref<Node>&) {
    m_MatchupRAScene->ChangeScene(MatchupRAScene::SCENE::TOP);
}

void MatchupRAUI_CharaChange::OnClickMisc(const Ref<Node>&) {
    Debug::LogError("obj name is error !!");
}

}  // namespace game
