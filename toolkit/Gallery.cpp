/*
 * Drives a screen on which the toolkit's widgets can be tried out. OnBegin fills the list and the
 * row of teams, attaches the handlers and opens the first tab, so m_tabs must not be empty. After
 * that, OnFrame polls the hold button, while the other methods answer clicks and changes. OnTap
 * and OnName write to the same message label, so the later one wins.
 */
#include "toolkit/Gallery.h"

#include <numeric>

#include "engine/core/World.h"
#include "toolkit/AddChild.h"
#include "toolkit/Button.h"
#include "toolkit/CentreSnap.h"
#include "toolkit/EndlessRow.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TextInput.h"
#include "toolkit/TweenAlpha.h"
#include "toolkit/TweenPosition.h"

namespace toolkit {

COMPONENT(Gallery)

void Gallery::OnBegin() {
    FillList();
    FillTeams();
    m_name->SetPlaceholder("チーム名を入力");
    m_name->onChange.Add(this, &Gallery::OnName);
    OnTab(m_tabs.front());
}

void Gallery::OnFrame() {
    const bool held = m_hold->Get<Button>()->State() == ButtonState::Pressed;
    // Works per frame, not per second: an empty gauge is full after about 25 held frames and
    // drains in about 100.
    m_gauge->SetFill(glm::clamp(m_gauge->Fill() + (held ? 0.04f : -0.01f), 0.0f, 1.0f));
}

void Gallery::OnTab(Ref<Node> tab) {
    // Tabs and pages are paired by index, so m_pages needs at least as many entries as m_tabs.
    for (size_t i = 0; i < m_tabs.size(); ++i) {
        const bool chosen = m_tabs[i] == tab;
        m_tabs[i]->Get<SpriteView>()->SetSprite(chosen ? "tab_A" : "tab");
        m_tabs[i]->Find("Label")->Get<Label>()->SetAlpha(chosen ? 1 : 0.7f);
        m_pages[i]->SetActive(chosen);
    }
}

void Gallery::OnTap(Ref<Node> button) {
    m_message->SetText(fmt::format("[D9580F]{}[-] が押されました", button->Name()));
}

void Gallery::FillList() {
    std::vector<int> numbers(600);
    std::iota(numbers.begin(), numbers.end(), 0);
    // Attached before Show, so that rows made during that call get their click handler too.
    m_list->onNewRow.Add(
        this, [this](Node& row) { row.Get<Button>()->onClick.Add(this, &Gallery::OnTap); });
    m_list->Show(numbers, [](Node& row, int number) {
        // Pictures repeat after 100 numbers: 5 and 105 both give 選手05.
        row.Find("Picture")->Get<PictureView>()->SetPicture(fmt::format("選手{:02}", number % 100));
        SetText(row, "Title", fmt::format("{}番 背番号のある選手", number));
        SetText(row, "Detail", number % 3 ? "右投右打　Lv.42" : "左投左打　Lv.Max");
        SetText(row, "Value", fmt::format("{}", 9800 - number * 7));
    });
}

void Gallery::FillTeams() {
    constexpr const char* names[] = {"東京", "大阪", "名古屋", "福岡", "札幌", "仙台", "広島"};
    const Ref<Node> parent = m_team->Parent();
    for (const char* name : names) {
        Node& team = AddChild(*parent, *m_team);
        team.SetName(name);
        team.SetActive(true);
        team.Find("Label")->Get<Label>()->SetText(name);
    }
    parent->Get<EndlessRow>()->SortByPosition();
    m_teams->onCentre.Add(this, &Gallery::OnTeam);
    // The first centring happens at once; the usual speed is put back for those that follow.
    m_teams->speed = SpringTo::AtOnce;
    m_teams->CentreOn(parent->Find("福岡"));
    m_teams->speed = SpringTo::UsualSpeed;
}

void Gallery::OnTeam(Ref<Node> team) {
    for (const auto& each : team->Parent()->Children()) {
        each->Get<SpriteView>()->SetAlpha(each == team ? 1 : 0.5f);
    }
}

void Gallery::OnSlide(Ref<Node> button) {
    const Vec3 at = button->LocalPosition();
    // Mirrors the current x: from 200 it slides to -200, and the next click brings it back.
    TweenPosition::Start(*button, 0.4f, {-at.x, at.y, at.z}, Easing::QuadInOut);
}

void Gallery::OnName() {
    m_message->SetText(m_name->Value());
}

void Gallery::OpenDialog() {
    m_blocker->SetActive(true);
    m_dialog->SetActive(true);
    m_dialog->SetLocalPosition({640, 0, 0});
    TweenPosition::Start(*m_dialog, 0.4f, Vec3(0), Easing::ExpoOut);
    TweenAlpha::Start(*m_blocker, 0.3f, 1);
}

void Gallery::CloseDialog() {
    TweenAlpha::Start(*m_blocker, 0.3f, 0);
    // Both nodes stay active until the slide ends, otherwise the closing movement would not be
    // seen.
    TweenPosition::Start(*m_dialog, 0.3f, {640, 0, 0}, Easing::QuadIn).onFinish.Add(this, [this] {
        m_blocker->SetActive(false);
        m_dialog->SetActive(false);
    });
}

}  // namespace toolkit
