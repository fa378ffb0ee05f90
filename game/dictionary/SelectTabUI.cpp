/*
 * Moves the tab bar between its three heights and carries a choice from tab to list. A tap lights
 * the tab and goes to ChangeView, which raises the bar over the wheels, swaps wheels, closes, or
 * asks for all players at once. The decide button in TabViewUI comes back in through
 * ShowCharaList. m_CurrentView is what is being chosen, m_Shown what the list holds. Closing ends
 * in Closed, which brings tabs, text and sort button back in line with m_Shown.
 */
#include "game/dictionary/SelectTabUI.h"

#include "engine/motion/Tween.h"
#include "game/dictionary/MainUI.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/SortDialog.h"
#include "game/dictionary/TabViewUI.h"
#include "game/dictionary/category/CategoryDepthUI.h"
#include "game/ui/Screens.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::SelectTabUI)

namespace {

// How high the bar stands: alone, above the line that names the category, above the wheels.
constexpr float AloneY = 0, ListY = 60, WheelsY = 350;

}  // namespace

void SelectTabUI::Init(MainUI& mainUI) {
    m_MainUI = &mainUI;
    m_IsAnimation = false;
    m_TabViewUI->Init(*this, mainUI);
    m_CategoryDepthUI->Init(*this);
    LightTab(View::NONE);
}

void SelectTabUI::Show() {
    Owner().SetActive(true);
    Setup();
}

bool SelectTabUI::IsAnimation() const {
    return m_IsAnimation || m_TabViewUI->IsAnimation();
}

bool SelectTabUI::IsListShown() const {
    return m_MainUI->CurrentMainView() == MainUI::MainView::LIST;
}

void SelectTabUI::ShowTop() {
    m_MainUI->ChangeMainView(MainUI::MainView::TOP);
    // The main view and this must both be set before Close: the bar then drops to AloneY, and
    // Closed lights no tab.
    m_Shown = {};
    Close();
}

void SelectTabUI::OnClickSelect(const Ref<Node>&, int nNum) {
    if (IsAnimation()) return;
    PlayersDictionaryUtil::PlayOKSound();
    // Buttons count from 1 and View from 0: button 3 gives 2, REGION.
    const auto view = static_cast<View>(nNum - 1);
    LightTab(view);
    ChangeView(view);
}

void SelectTabUI::LightTab(View view) {
    for (size_t i = 0; i < m_Tabs.size(); ++i) {
        // NONE is -1 and equals no index, so it puts out every tab.
        const bool isLit = static_cast<int>(i) == static_cast<int>(view);
        m_Tabs[i]->SetSprite(fmt::format("btn_{}{}", i + 1, isLit ? "_on" : ""));
    }
}

void SelectTabUI::ChangeView(View view) {
    const bool isShown = view == View::LIST && m_Shown.view == View::LIST;
    // A second tap on the open tab closes the wheels, and so does the tab for all players when
    // they are listed already, without a new request.
    if (view == m_CurrentView || isShown) return Close();
    m_CurrentView = view;
    if (view == View::LIST) {
        m_Line->SetSprite("obi_on");
        m_CategoryDepthUI->Show();
        m_CategoryDepthUI->ChangeCategoryDepth(view);
        ShowCharaList();
    } else if (m_IsActiveView) {
        m_CategoryDepthUI->ChangeCategoryDepth(view);
        m_TabViewUI->ChangeScrollContents(view);
    } else {
        Open(view);
    }
}

void SelectTabUI::Open(View view) {
    SetSortButtonEnabled(false);
    m_Line->SetSprite("obi_on");
    m_CategoryDepthUI->Show();
    m_TabViewUI->EnableScrollView(false);
    m_CategoryDepthUI->ChangeCategoryDepth(view);
    // The wheels stay locked while the bar rises and are shown when it arrives. From then on
    // m_IsActiveView makes another tab slide the wheels instead of raising the bar again.
    Move(WheelsY, [this, view] {
        m_IsActiveView = true;
        m_TabViewUI->EnableScrollView(true);
        m_TabViewUI->Show(view);
    });
}

void SelectTabUI::Close() {
    Move(IsListShown() ? ListY : AloneY, [this] { Closed(); });
}

void SelectTabUI::Closed() {
    m_TabViewUI->Hide();
    m_IsActiveView = false;
    if (IsListShown()) {
        m_CategoryDepthUI->changeText(m_Shown.name);
    } else {
        m_CategoryDepthUI->Hide();
        m_Line->SetSprite("obi_off");
    }
    LightTab(m_Shown.view);
    // Without this the next tap on the same tab would count as a second one and close instead of
    // open.
    m_CurrentView = View::NONE;
    SetSortButtonEnabled(true);
}

void SelectTabUI::Move(float y, Action onEnd) {
    constexpr const char* MoveName = "TabBar";
    m_IsAnimation = true;
    Tween::Stop(*this, MoveName);
    Tween::Move(*this, {.y = y},
                {.seconds = 0.25f,
                 .easing = Easing::ExpoIn,
                 .local = true,
                 .name = MoveName,
                 .onComplete = [this, onEnd = std::move(onEnd)] {
                     m_IsAnimation = false;
                     onEnd();
                 }});
}

Routine SelectTabUI::OpenList() {
    Category wanted{.view = m_CurrentView, .name = m_TabViewUI->GetCenterText(m_CurrentView)};
    const int id = m_CurrentView == View::LIST ? 0 : m_TabViewUI->GetCenterId();
    if (m_CurrentView == View::REGION) wanted.prefId = id;
    if (m_CurrentView == View::AGE) wanted.ageId = id;
    if (m_CurrentView == View::TEAM) wanted.teamId = id;

    // Until the reply is here the old list counts: its next page may still be wanted.
    const auto sort = Dialog<SortDialog>();
    // `former` is copied here, ahead of Init, which resets the sort state. After a failure it goes
    // back, and Close relights the tab of the old list.
    const auto stay = [this, sort, former = sort->GetState()] {
        sort->SetState(former);
        Close();
    };
    sort->Init();
    co_await PlayersDictionaryUtil::DBRequestCharaList(wanted.prefId, wanted.ageId, wanted.teamId,
                                                       0)
        .OrElse(stay);
    m_Shown = wanted;
    m_MainUI->ChangeMainView(MainUI::MainView::LIST);
    Close();
}

void SelectTabUI::SetSortButtonEnabled(bool isEnabled) {
    m_SortButton->Owner().Get<Button>()->SetEnabled(isEnabled);
    ShowEnabled(m_SortButton->Owner(), isEnabled);
}

}  // namespace game::PlayersDictionary
