/*
 * Fills and folds one year of a player's records. Setup writes the figures, chooses the table to
 * begin with and leaves the row closed; RecordListUI then toggles it through OnClickHeader and
 * moves the rows below by OpenHeight. The tabs appear only if there are both batting and pitching
 * figures, and switch between two tables in the same place.
 */
#include "game/dictionary/detail/RecordListItem.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/UtilSystem.h"
#include "game/dictionary/PlayersDictionaryUtil.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::RecordListItem)

namespace {

constexpr const char* OpenName = "RecordOpens";

// Pairs labels and lines from the top. The shorter list sets the count, so neither is read past
// its end.
void ShowLines(const std::vector<Ref<Label>>& labels, const std::vector<std::string>& lines) {
    const size_t count = std::min(labels.size(), lines.size());
    for (size_t i = 0; i < count; ++i) labels[i]->SetText(lines[i]);
}

}  // namespace

void RecordListItem::Setup(const RecordList& record) {
    m_IsTabActive = record.batter.isShow && record.pitcher.isShow;
    m_Tabs->SetActive(m_IsTabActive);
    // With tabs the tables lie 50 lower.
    const float y = m_IsTabActive ? -539 : -489;
    m_BatterRecords->SetLocalPosition({0, y, 0});
    m_PitcherRecords->SetLocalPosition({0, y, 0});
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, record.teamId);
    m_CurrentText->SetText(fmt::format("{} 通算成績", record.year));
    if (record.batter.isShow) ShowLines(m_BatterColumn, record.batter.Lines());
    if (record.pitcher.isShow) ShowLines(m_PitcherColumn, record.pitcher.Lines());
    ShowHideTabView(record.pitcher.isShow ? View::PITCHER : View::BATTER);
    // Without pitching figures ShowHideTabView has just turned the batting table on. If there are
    // no batting figures either, it must go off again, so this has to come after that call.
    if (!record.batter.isShow) m_BatterRecords->SetActive(false);
    Hide();
}

void RecordListItem::Show() {
    m_IsActive = true;
    m_Arrow->SetText("▼");
    m_Contents->SetActive(true);
    Tween::Stop(m_Contents, OpenName);
    Tween::Scale(m_Contents, {.y = 1},
                 {.seconds = 0.15f, .easing = Easing::QuadOut, .local = true, .name = OpenName});
}

// Closes at once, without motion, and leaves the height at scale 0, from which Show lets it grow.
void RecordListItem::Hide() {
    m_IsActive = false;
    m_Arrow->SetText("▶");
    Tween::Stop(m_Contents, OpenName);
    m_Contents->SetActive(false);
    m_Contents->SetLocalScale({1, 0, 1});
}

void RecordListItem::ShowHideTabView(View view) {
    const auto chosen = static_cast<size_t>(view);
    for (size_t i = 0; i < m_TabButtons.size(); ++i) {
        m_TabButtons[i]->SetSprite(fmt::format("tab_seiseki_{}{}", i, i == chosen ? "_on" : ""));
    }
    m_BatterRecords->SetActive(view == View::BATTER);
    m_PitcherRecords->SetActive(view == View::PITCHER);
}

void RecordListItem::OnClickSelect(const Ref<Node>& obj, int nNum) {
    if (obj->Name().find("SelectTab") == std::string::npos) return;
    PlayersDictionaryUtil::PlayOKSound();
    // The tabs count from 1 and View from 0, so 2 becomes PITCHER.
    ShowHideTabView(static_cast<View>(nNum - 1));
}

}  // namespace game::PlayersDictionary
