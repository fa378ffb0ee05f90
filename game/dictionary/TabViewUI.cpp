/*
 * Builds the wheels from the navigation of the top data and reports what stands at the centre of
 * the one on show. Init fills them, Show brings up one, and ChangeScrollContents slides to
 * another. An entry carries its id in its node's name, which NameOf writes and IdOf reads back.
 * m_CurrentView picks the wheel that GetCenterId reads and outlives Hide. The decide button passes
 * control to SelectTabUI, which asks for the list.
 */
#include "game/dictionary/TabViewUI.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/data/NumberText.h"
#include "game/dictionary/MainUI.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/category/AgeListItem.h"
#include "game/dictionary/data/TopData.h"
#include "toolkit/AddChild.h"
#include "toolkit/EndlessRow.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"
#include "toolkit/TweenAlpha.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::TabViewUI)

namespace {

const Navigation& Offered() {
    return PlayersDictionaryData::Top().navigation;
}

std::string NameOf(int id) {
    return fmt::format("{:02}", id);
}

int IdOf(const Node& entry) {
    return NumberText::ReadInteger<int>(entry.Name()).value_or(0);
}

std::string RegionName(int id) {
    const std::string name = PlayersDictionaryUtil::GetPrefName(id);
    return name.empty() ? "海外" : name;
}

}  // namespace

template <class Entry>
Ref<Entry> TabViewUI::AddEntry(View view, const Ref<Entry>& original, int id) {
    Node& entry = AddChild(Items(view)->Owner(), original->Owner());
    entry.SetName(NameOf(id));
    entry.SetActive(true);
    return entry.Get<Entry>();
}

void TabViewUI::Init(SelectTabUI& selectTabUI, MainUI& mainUI) {
    m_SelectTabUI = &selectTabUI;
    m_MainUI = &mainUI;
    // The top data must be here by now, and a second call would add the entries again.
    for (const AgeList& age : Offered().age.ageList) {
        AddEntry<AgeListItem>(View::AGE, m_AgeListBase, age.id)
            ->Show(age.age, age.CategoryString());
    }
    for (const int team : Offered().team.teamList) {
        constexpr int NationalTeam = 20;
        const auto mark = AddEntry<SpriteView>(View::TEAM, m_TeamListBase, team);
        mark->SetSprite("TeamMark" + NameOf(team));
        if (team == NationalTeam) mark->SetSize(240, 75);
    }
    // The birthplaces are not added here: they already hang under their parent, named by id, and
    // only get their text.
    for (const auto& region : Items(View::REGION)->Owner().Children()) {
        region->Get<Label>()->SetText(RegionName(IdOf(*region)));
    }
    for (const auto& entries : m_CenterOnChildList) entries->Get<EndlessRow>()->SortByPosition();
}

void TabViewUI::SetScrollCenter(View view) {
    const Navigation& start = Offered();
    const int id = view == View::TEAM  ? start.team.teamId
                   : view == View::AGE ? start.age.ageId
                                       : start.pref.prefId;
    const Ref<CentreSnap>& entries = Items(view);
    Ref<Node> entry = entries->Owner().Find(NameOf(id));
    // If the id has no entry, a wheel that is centred stays put, and one that is not takes its
    // first entry. An empty wheel is left alone.
    if (!entry && !entries->Centred()) entry = entries->Owner().Child(0);
    if (!entry) return;
    entries->speed = SpringTo::AtOnce;
    entries->CentreOn(entry);
    entries->speed = SpringTo::UsualSpeed;
}

void TabViewUI::ShowOnly(View view) {
    for (size_t i = 0; i < m_ScrollList.size(); ++i) {
        Node& wheel = *m_ScrollList[i];
        Tween::Stop(wheel);
        wheel.SetActive(i == static_cast<size_t>(view));
        // A slide leaves the old wheel at the side with alpha 0, so place and alpha are reset for
        // all of them.
        wheel.SetLocalPosition({0, 0, 0});
        TweenAlpha::Start(wheel, 0, 1);
    }
}

void TabViewUI::Show(View view) {
    if (view == View::LIST) return;
    m_IsAnimation = false;
    m_CurrentView = view;
    Owner().SetActive(true);
    ShowOnly(view);
    // Over an open list the wheel stays where the player left it; otherwise it goes to the offered
    // start.
    const bool keepsPlace =
        m_MainUI->CurrentMainView() == MainUI::MainView::LIST && Items(view)->Centred();
    if (!keepsPlace) SetScrollCenter(view);
}

void TabViewUI::Hide() {
    m_IsAnimation = false;
    Owner().SetActive(false);
}

void TabViewUI::EnableScrollView(bool enabled) {
    for (const auto& wheel : m_ScrollList) {
        wheel->GetBelow<ScrollView>(Include::Inactive)->SetEnabled(enabled);
    }
}

void TabViewUI::ChangeScrollContents(View view) {
    StartRoutine(Slide(m_CurrentView, view));
}

Routine TabViewUI::Slide(View from, View to) {
    constexpr float OutsideX = 450, MoveSeconds = 0.35f, FadeSeconds = 0.2f;
    // Towards a later tab the movement is to the left: from TEAM (0) to REGION (2) the old wheel
    // goes to -450 and the new one comes from 450.
    const float side = to > from ? OutsideX : -OutsideX;
    const Tween::Options options{.seconds = MoveSeconds, .easing = Easing::QuadOut, .local = true};
    m_IsAnimation = true;
    Tween::Stop(Wheel(from));  // it may still slide in
    TweenAlpha::Start(Wheel(from), FadeSeconds, 0, Easing::QuadOut);
    const auto out = Tween::Move(Wheel(from), {.x = -side}, options);
    co_await out;

    // Show clears m_IsAnimation, so taps count again while the new wheel comes in. It also puts
    // that wheel at 0 with alpha 1, so its start at the side must be set afterwards.
    Show(to);
    Wheel(to).SetLocalPosition({side, 0, 0});
    TweenAlpha::Start(Wheel(to), 0, 0);
    TweenAlpha::Start(Wheel(to), FadeSeconds, 1, Easing::QuadOut);
    Tween::Move(Wheel(to), {.x = 0}, options);
}

int TabViewUI::GetCenterId() const {
    const Ref<Node>& centred = Items(m_CurrentView)->Centred();
    return centred ? IdOf(*centred) : 0;
}

std::string TabViewUI::GetCenterText(View view) const {
    // The id comes from the wheel on show, whatever `view` says, so the two must agree; LIST needs
    // no id.
    const int id = GetCenterId();
    if (view == View::TEAM) return PlayersDictionaryUtil::GetTeamName(id);
    if (view == View::AGE) {
        const auto& ages = Offered().age.ageList;
        const auto age = std::ranges::find(ages, id, &AgeList::id);
        return age == ages.end() ? "" : fmt::format("{}{}", age->age, age->CategoryString());
    }
    return view == View::REGION ? RegionName(id) : "全選手";
}

void TabViewUI::OnClickMisc(const Ref<Node>& obj) {
    const bool isDecided = obj->Name() == "DecideButton";
    if (isDecided && (m_SelectTabUI->IsAnimation() || GetCenterId() == 0)) return;
    PlayersDictionaryUtil::PlayOKSound();
    if (isDecided) m_SelectTabUI->ShowCharaList();
}

}  // namespace game::PlayersDictionary
