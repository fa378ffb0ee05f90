/*
 * Lets the player edit a copy of the sort settings and hands the result on when he confirms. Show
 * stores copy and callbacks, and Init draws the chosen preset. Clicks on order and direction
 * change m_sortData at once, whereas filters live in the marks until ApplySortData reads them,
 * before a change of preset and in Confirm. The close callback runs Confirm only for SEL_OK.
 */
#include "game/dugout/lists/DugoutSortDialog.h"

#include "game/dugout/lists/DugoutSortTypeDialog.h"
#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/dugout/lists/FilterMarks.h"
#include "game/net/CommonData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using namespace Dugout;

COMPONENT(DugoutSortDialog)

void DugoutSortDialog::Show(CharaList cards, const SortData& settings, KeepSettings keep,
                            SelectedCallback onSelected, FinishCallback onFinish) {
    // Work goes on in a clone, so cancelling leaves the caller's settings as they were.
    m_sortData = settings.Clone();
    m_lstInput = std::move(cards);
    m_keep = std::move(keep);
    m_selectedCallback = std::move(onSelected);
    m_FinishSortCallback = std::move(onFinish);
    m_cCloseCallback = [this](int nSelect) {
        if (nSelect == SEL_OK) Confirm();
    };
    Init();
    PlayInAnimation([] { UtilTutorial::ShowTutorial(TutorialIds::SORT_FILTER_COACHING); });
}

void DugoutSortDialog::Init() {
    m_nSelectNo = SEL_OK;
    int place = 0;
    for (const auto& mark : m_TeamMarkBtn) {
        const int team = CommonData::TeamRanking::GetTeamId(place++);
        // ApplySortData reads the team's number back from this name: team 3 becomes "TeamMark03"
        // with the sprite "team_3".
        mark->Owner().SetName(fmt::format("TeamMark{:02}", team));
        mark->SetSprite(fmt::format("team_{}", team));
    }
    FilterMarks::Show(m_TeamMarkBtn, m_TeamAllOnBtn, m_sortData.teamFilter());
    FilterMarks::Show(m_PosMarkBtn, m_PosAllOnBtn, m_sortData.positionFilter());
    FilterMarks::Show(m_MiscFilterBtn, m_MiscAllOnBtn, m_sortData.miscFilter());
    ShowOrder();
    for (const auto& tab : m_SortButton) {
        const int preset = FilterMarks::NumberOf(tab->Owner());
        // With preset 1 chosen, its tab shows "tab_2", while preset 0 shows "tab_1A".
        tab->SetSprite(
            fmt::format("tab_{}{}", preset + 1, preset == m_sortData.m_curSelect ? "" : "A"));
    }
}

void DugoutSortDialog::ShowOrder() {
    const auto arrow = [](bool ascending) { return ascending ? "button_order1" : "button_order2"; };
    m_Ascending1Btn->SetSprite(arrow(m_sortData.IsAscending1()));
    m_Ascending2Btn->SetSprite(arrow(m_sortData.IsAscending2()));
    m_SortTypeLabel1->SetText(SortData::GetSortName(m_sortData.sort1()));
    m_SortTypeLabel2->SetText(SortData::GetSortName(m_sortData.sort2()));
}

void DugoutSortDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    const auto contains = [&name](const char* part) { return name.find(part) != name.npos; };
    // Parts of names are compared, so the order counts: "SortButton" and "PopupSortList1" contain
    // "Sort" too and must be caught before the last branch, which is for the preset tabs.
    if (contains("Team")) {
        FilterMarks::Toggle(m_TeamMarkBtn, m_TeamAllOnBtn, obj);
    } else if (contains("Position")) {
        FilterMarks::Toggle(m_PosMarkBtn, m_PosAllOnBtn, obj);
    } else if (contains("Misc")) {
        FilterMarks::Toggle(m_MiscFilterBtn, m_MiscAllOnBtn, obj);
    } else if (name == "UpDownButton1") {
        m_sortData.IsAscending1() = !m_sortData.IsAscending1();
        ShowOrder();
    } else if (name == "UpDownButton2") {
        m_sortData.IsAscending2() = !m_sortData.IsAscending2();
        ShowOrder();
    } else if (name == "SortButton") {
        m_nSelectNo = SEL_OK;
        PlayOutAnimation(nullptr);
    } else if (contains("PopupSortList")) {
        OpenKeyChooser(name == "PopupSortList1");
    } else if (contains("Sort")) {
        // The marks must be read before m_curSelect changes, or the filters of the preset being
        // left would be lost when Init redraws them.
        ApplySortData();
        m_sortData.m_curSelect = FilterMarks::NumberOf(*obj);
        Init();
    }
}

void DugoutSortDialog::OpenKeyChooser(bool first) {
    // The reference leads into m_sortData and not to a local, so the callback can still write
    // through it after this method has returned.
    SortPattern& key = first ? m_sortData.sort1() : m_sortData.sort2();
    Dialog<DugoutSortTypeDialog>()->Show(key, !first, Bind(this, [this, &key](SortPattern chosen) {
                                             key = chosen;
                                             ShowOrder();
                                         }));
}

void DugoutSortDialog::OnClickClose(const Ref<Node>&) {
    // With this value the close callback skips Confirm, and neither settings nor list change.
    m_nSelectNo = SEL_CANCEL;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

void DugoutSortDialog::ApplySortData() {
    // The filters are built anew from the marks; without clearing, each call would add the same
    // entries again.
    m_sortData.teamFilter().clear();
    m_sortData.positionFilter().clear();
    m_sortData.miscFilter().clear();
    for (const auto& mark : m_TeamMarkBtn) {
        if (FilterMarks::IsOn(mark))
            m_sortData.teamFilter().push_back(FilterMarks::NumberOf(mark->Owner()));
    }
    for (const auto& mark : m_PosMarkBtn) {
        if (!FilterMarks::IsOn(mark)) continue;
        DugoutSortUtil::AddPositionFilter(m_sortData.positionFilter(),
                                          DUGOUT_POSITION(FilterMarks::NumberOf(mark->Owner())),
                                          true, true);
    }
    for (const auto& mark : m_MiscFilterBtn) {
        // "MiscFilter03" gives SortMiscFilter(3) when it is switched on.
        if (FilterMarks::IsOn(mark))
            m_sortData.miscFilter().push_back(SortMiscFilter(FilterMarks::NumberOf(mark->Owner())));
    }
}

void DugoutSortDialog::Confirm() {
    ApplySortData();
    const CharaList sorted = DugoutSortUtil::GetSortData(m_lstInput, m_sortData);
    // The settings are handed over before the cards, so code that runs in m_selectedCallback finds
    // the new ones in place. All three callbacks must be set, since calling an empty std::function
    // throws.
    m_keep(m_sortData);
    DugoutSortUtil::SaveSortData(m_sortData);
    m_selectedCallback(sorted);
    m_FinishSortCallback(SortData::GetSortName(m_sortData.sort1()));
}

}  // namespace game
