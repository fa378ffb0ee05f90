/*
 * Runs the list of pitchers and the question before a change. ShowList makes a cell for each
 * pitcher but the first; a click on one leads to Ask, and the dialog's change button leads back to
 * ChangePitcher, which calls the game's Change and takes the cell out. A cell's name is its index
 * in Pitchers(), so that order must hold while cells exist. The list opens only after
 * Enable(true).
 */
#include "game/pitching/duel/PitcherChoice.h"

#include <charconv>

#include "game/resources/GuiSoundHelper.h"
#include "toolkit/AddChild.h"
#include "toolkit/ScrollView.h"

namespace game {

namespace {

constexpr float CellHeight = 150;

int NumberOf(const Node& cell) {
    // A name without a leading number gives 0, the starter, whom ChangePitcher refuses.
    int number = 0;
    const std::string& name = cell.Name();
    std::from_chars(name.data(), name.data() + name.size(), number);
    return number;
}

}  // namespace

void PitcherChoice::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name().find("PitcherList") != std::string::npos) {
        GuiSoundHelper::PlayOKSound();
        return ShowChangeUI(!m_PitcherList->Active());
    }
    for (const auto& cell : m_PitcherCells) {
        if (&cell->Owner() != obj.Get()) continue;
        GuiSoundHelper::PlayOKSound();
        return Ask(*cell, NumberOf(*obj));
    }
}

void PitcherChoice::ShowList() {
    const auto& pitchers = Pitchers();
    // Needs at least one pitcher; front() of an empty list is undefined.
    m_CurrentPitcher->Init(*pitchers.front());
    for (const auto& cell : m_PitcherCells) World::Destroy(&cell->Owner());
    m_PitcherCells.clear();
    for (size_t i = 1; i < pitchers.size(); ++i) {
        Node& node = World::Copy(m_BaseCell->Owner(), m_ScrollView.Get());
        node.SetName(std::to_string(i));
        // Number 1 lies at y = 200, number 2 at 50, number 3 at -100.
        node.SetLocalPosition({0, 350 - CellHeight * static_cast<float>(i), 0});
        node.SetLocalScale(Vec3(1));
        node.SetActive(true);
        SetUIButton(node);
        m_PitcherCells.push_back(node.Get<PitcherCell>());
        m_PitcherCells.back()->Init(*pitchers[i]);
    }
}

void PitcherChoice::Enable(bool isEnable) {
    // Once nobody is left, a later Enable(true) has no effect.
    m_IsEnable = isEnable && !m_IsNoPitcher;
    m_PitcherButton->SetActive(m_IsEnable);
}

void PitcherChoice::ShowChangeUI(bool isShow) {
    // Only opening is refused. Closing must still work after the last pitcher has come in and the
    // button is disabled.
    if (isShow && !m_IsEnable) return;
    m_PitcherList->SetActive(isShow);
    if (isShow) m_ScrollView->Get<ScrollView>()->ResetPosition();
    m_BackGround->SetActive(isShow);
    m_CurrentPitcher->Owner().SetActive(isShow);
}

void PitcherChoice::ChangePitcher(int number) {
    const auto& pitchers = Pitchers();
    if (number < 1 || number >= static_cast<int>(pitchers.size())) return;
    Change(number);
    m_CurrentPitcher->Init(*pitchers[static_cast<size_t>(number)]);
    // The cell has to be hidden before StatusChange looks for active ones, or the last pitcher
    // would still count.
    SetPitcherStatus(number);
    StatusChange();
}

/// He leaves the list; those below him move up.
void PitcherChoice::SetPitcherStatus(int number) {
    for (const auto& cell : m_PitcherCells) {
        Node& node = cell->Owner();
        const int other = NumberOf(node);
        if (other == number) node.SetActive(false);
        // Only the place changes. The name stays, so it still fits the index in Pitchers().
        if (other > number) node.SetLocalPosition(node.LocalPosition() + Vec3(0, CellHeight, 0));
    }
}

void PitcherChoice::StatusChange() {
    for (const auto& cell : m_PitcherCells) {
        if (cell->Owner().Active()) return;
    }
    m_IsNoPitcher = true;
    Enable(false);
}

// The question

void PitcherChoiceDialog::Show(const PitcherCell& playerInfo, int number) {
    // Removes the copy left by the question before.
    if (m_PlayerInfo) World::Destroy(m_PlayerInfo);
    m_Number = number;
    m_PlayerInfo = &AddChild(*m_Place, playerInfo.Owner());
    m_PlayerInfo->SetLocalScale(Vec3(0.95f));
    // The copy brings the cell's buttons along; without them it is only a picture. Inactive ones
    // are included.
    for (const auto& button : m_PlayerInfo->GetAllBelow<Button>(Include::Inactive)) {
        World::Destroy(button);
    }
    PlayInAnimation(nullptr);
}

void PitcherChoiceDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name().find("ChangeButton") == std::string::npos) return;
    GuiSoundHelper::PlayOKSound();
    m_PitcherChange->ChangePitcher(m_Number);
    PlayOutAnimation(nullptr);
    m_PitcherChange->ShowChangeUI(false);
}

void PitcherChoiceDialog::PlayCloseSound() const {
    GuiSoundHelper::PlayNoSound();
}

void PitcherChoiceDialog::OnClickClose(const Ref<Node>&) {
    PlayCloseSound();
    PlayOutAnimation(nullptr);
    // After a refusal the list comes back, so that another can be chosen.
    m_PitcherChange->ShowChangeUI(true);
}

}  // namespace game
