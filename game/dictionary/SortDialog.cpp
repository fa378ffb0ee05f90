/*
 * Keeps two copies of filter and order: m_Marked, which the taps edit, and m_SortData, which
 * Applied hands out. The sort button copies the first to the second and closes with SEL_OK, the
 * one result on which the callback given to Show runs. Closing otherwise leaves the marks for the
 * next opening. ShowMarks redraws the dialog from m_Marked.
 */
#include "game/dictionary/SortDialog.h"

#include <algorithm>

#include "game/data/NumberText.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/SortTypeDialog.h"
#include "game/ui/Screens.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::SortDialog)

namespace {

// The kind stands in the last two characters, so "PositionMark05" gives 5. A name needs at least
// two characters; unreadable digits give 0.
int KindOf(const Node& button) {
    const std::string_view name = button.Name();
    return NumberText::ReadInteger<int>(name.substr(name.size() - 2)).value_or(0);
}

void Toggle(std::vector<int>& kinds, int kind) {
    // erase tells how many it removed: 0 means that the kind was not marked, so it is added, and a
    // tap never makes a second copy.
    if (std::erase(kinds, kind) == 0) kinds.push_back(kind);
}

}  // namespace

void SortDialog::Init() {
    // A default State resets both copies, so marks not yet applied are dropped too.
    SetState({});
}

void SortDialog::SetState(const State& state) {
    m_Marked = state.marked;
    m_SortData = state.applied;
    ShowMarks();
}

void SortDialog::Show(Action FinishSortCallback) {
    m_cCloseCallback = [finish = std::move(FinishSortCallback)](int nSelect) {
        if (nSelect == SEL_OK && finish) finish();
    };
    ShowMarks();
    PlayInAnimation(nullptr);
}

void SortDialog::ShowMarks() {
    ShowGroup(m_CollectionMarkBtn, m_Marked.m_CollectionFilter, nullptr);
    ShowGroup(m_PosMarkBtn, m_Marked.m_PositionFilter, m_PosAllOnBtn);
    ShowGroup(m_MiscFilterBtn, m_Marked.m_HandFilter, m_MiscAllOnBtn);
    m_AscendingBtn->SetSprite(m_Marked.m_IsAscending ? "button_order1" : "button_order2");
    m_SortTypeLabel->SetText(SortData::GetSortName(static_cast<int>(m_Marked.m_Sort)));
}

void SortDialog::ShowGroup(const Marks& marks, const std::vector<int>& kinds,
                           const Ref<SpriteView>& allOff) {
    for (const auto& mark : marks) {
        const bool included = std::ranges::count(kinds, KindOf(mark->Owner())) > 0;
        mark->SetColour(included ? Colour::White : Colour(0.5f, 0.5f, 0.5f));
        mark->Owner().Find("OffIcon")->SetActive(!included);
    }
    // An empty list means that the whole group is off, which lights the button; the collection
    // group has no such button and passes null.
    if (allOff) allOff->SetSprite(kinds.empty() ? "button_on" : "button_off");
}

void SortDialog::SetPopupList(SortId sort) {
    m_Marked.m_Sort = sort;
    ShowMarks();
}

void SortDialog::OnClickMisc(const Ref<Node>& obj) {
    PlayersDictionaryUtil::PlayOKSound();
    const std::string& name = obj->Name();
    const auto contains = [&name](const char* part) { return name.find(part) != name.npos; };
    if (contains("CollectionFilter")) {
        Toggle(m_Marked.m_CollectionFilter, KindOf(*obj));
    } else if (name == "PositionAllOnButton") {
        // A group with any mark is cleared first: with three marked, one press leaves none and the
        // next marks all.
        m_Marked.m_PositionFilter.empty() ? m_Marked.SetAllPositionFilter()
                                          : m_Marked.m_PositionFilter.clear();
    } else if (contains("PositionMark")) {
        Toggle(m_Marked.m_PositionFilter, KindOf(*obj));
    } else if (name == "MiscAllOnButton") {
        m_Marked.m_HandFilter.empty() ? m_Marked.SetAllHandsFilter()
                                      : m_Marked.m_HandFilter.clear();
    } else if (contains("MiscFilter")) {
        Toggle(m_Marked.m_HandFilter, KindOf(*obj));
    } else if (contains("PopupSortList")) {
        Dialog<SortTypeDialog>()->Show(m_Marked.m_Sort, Bind(this, &SortDialog::SetPopupList));
    } else if (name == "UpDownButton") {
        m_Marked.m_IsAscending = !m_Marked.m_IsAscending;
    } else if (name == "SortButton") {
        m_nSelectNo = SEL_OK;
        // Copied before the dialog closes, so that the callback finds the new choice in Applied.
        m_SortData = m_Marked;
        PlayOutAnimation(nullptr);
    }
    ShowMarks();
}

void SortDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = SEL_CANCEL;
    PlayersDictionaryUtil::PlayNGSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game::PlayersDictionary
