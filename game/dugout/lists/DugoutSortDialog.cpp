#include "game/dugout/lists/DugoutSortDialog.h"

#include <algorithm>

#include "game/dugout/lists/DugoutSortTypeDialog.h"
#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/net/CommonData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using namespace Dugout;

COMPONENT(DugoutSortDialog)

namespace {

/// The one at the end of a mark's name.
int NumberOf(const Node& mark) {
    const std::string& name = mark.Name();
    return std::stoi(name.substr(name.find_last_not_of("0123456789") + 1));
}

bool IsOn(const Ref<SpriteView>& mark) {
    return mark->GetColour() == Colour::White;
}

void SetOn(const Ref<SpriteView>& mark, bool on) {
    constexpr float LETTERS_ON = 0.2f, LETTERS_OFF = 0.1f;
    mark->SetColour(on ? Colour::White : Colour::Grey);
    mark->Owner().Find("OffIcon")->SetActive(!on);
    if (const auto label = mark->Owner().Find("Label")) {
        const float grey = on ? LETTERS_ON : LETTERS_OFF;
        label->Get<Label>()->SetColour({grey, grey, grey});
    }
}

bool AllOff(const std::vector<Ref<SpriteView>>& marks) {
    return std::ranges::none_of(marks, IsOn);
}

template <class Value>
void ShowFilter(const std::vector<Ref<SpriteView>>& marks, const Ref<SpriteView>& allButton,
                const std::vector<Value>& filter) {
    for (const auto& mark : marks) {
        SetOn(mark, std::ranges::find(filter, Value(NumberOf(mark->Owner()))) != filter.end());
    }
    allButton->SetSprite(AllOff(marks) ? "button_on" : "button_off");
}

}  // namespace

void DugoutSortDialog::Show(CharaList cards, const SortData& settings, KeepSettings keep,
                            SelectedCallback onSelected, FinishCallback onFinish) {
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
        mark->Owner().SetName(fmt::format("TeamMark{:02}", team));
        mark->SetSprite(fmt::format("team_{}", team));
    }
    ShowFilter(m_TeamMarkBtn, m_TeamAllOnBtn, m_sortData.teamFilter());
    ShowFilter(m_PosMarkBtn, m_PosAllOnBtn, m_sortData.positionFilter());
    ShowFilter(m_MiscFilterBtn, m_MiscAllOnBtn, m_sortData.miscFilter());
    ShowOrder();
    for (const auto& tab : m_SortButton) {
        const int preset = NumberOf(tab->Owner());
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
    if (contains("Team")) {
        Toggle(m_TeamMarkBtn, m_TeamAllOnBtn, obj);
    } else if (contains("Position")) {
        Toggle(m_PosMarkBtn, m_PosAllOnBtn, obj);
    } else if (contains("Misc")) {
        Toggle(m_MiscFilterBtn, m_MiscAllOnBtn, obj);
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
        ApplySortData();
        m_sortData.m_curSelect = NumberOf(*obj);
        Init();
    }
}

void DugoutSortDialog::Toggle(const Marks& marks, const Ref<SpriteView>& allButton,
                              const Ref<Node>& pressed) {
    if (pressed.Get() == &allButton->Owner()) {
        const bool on = AllOff(marks);
        for (const auto& mark : marks) SetOn(mark, on);
    } else {
        const auto mark = pressed->Get<SpriteView>();
        SetOn(mark, !IsOn(mark));
    }
    allButton->SetSprite(AllOff(marks) ? "button_on" : "button_off");
}

void DugoutSortDialog::OpenKeyChooser(bool first) {
    SortPattern& key = first ? m_sortData.sort1() : m_sortData.sort2();
    Dialog<DugoutSortTypeDialog>()->Show(key, !first, Bind(this, [this, &key](SortPattern chosen) {
                                             key = chosen;
                                             ShowOrder();
                                         }));
}

void DugoutSortDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = SEL_CANCEL;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

void DugoutSortDialog::ApplySortData() {
    m_sortData.teamFilter().clear();
    m_sortData.positionFilter().clear();
    m_sortData.miscFilter().clear();
    for (const auto& mark : m_TeamMarkBtn) {
        if (IsOn(mark)) m_sortData.teamFilter().push_back(NumberOf(mark->Owner()));
    }
    for (const auto& mark : m_PosMarkBtn) {
        if (!IsOn(mark)) continue;
        DugoutSortUtil::AddPositionFilter(m_sortData.positionFilter(),
                                          DUGOUT_POSITION(NumberOf(mark->Owner())), true, true);
    }
    for (const auto& mark : m_MiscFilterBtn) {
        if (IsOn(mark)) m_sortData.miscFilter().push_back(SortMiscFilter(NumberOf(mark->Owner())));
    }
}

void DugoutSortDialog::Confirm() {
    ApplySortData();
    const CharaList sorted = DugoutSortUtil::GetSortData(m_lstInput, m_sortData);
    m_keep(m_sortData);
    DugoutSortUtil::SaveSortData(m_sortData);
    m_selectedCallback(sorted);
    m_FinishSortCallback(SortData::GetSortName(m_sortData.sort1()));
}

}  // namespace game
