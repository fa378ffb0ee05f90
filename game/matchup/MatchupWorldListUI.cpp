/*
 * Fills a fixed set of rows with the playable worlds and passes the tapped one to the callback
 * given to Show. Each row keeps the world and event info it was set up with, and OnClickMisc takes
 * both from there. Show has to run before a tap can count, since Setup alone sets no callback.
 */
#include "game/matchup/MatchupWorldListUI.h"

#include "game/app/Debug.h"
#include "game/app/UtilSystem.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(MatchupWorldListItem)
COMPONENT(MatchupWorldListUI)

namespace {

// Only exactly 100 turns yellow; 99 is still white.
void ShowProgress(Label& label, int progress) {
    label.SetText(fmt::format("{}%", progress));
    label.SetColour(progress == 100 ? Colour::Yellow : Colour::White);
}

}  // namespace

// The row

void MatchupWorldListItem::Setup(const MatchupData::World& world, const EventInfo& eventInfo) {
    m_CachedData = world;
    m_CachedEventInfo = eventInfo;
    m_StandardGroup->SetActive(true);
    m_Bg->SetSprite("worldselect");
    SetTeamLogo(world.teamId);
    ShowProgress(*m_NormalProgress, world.normal);
    ShowProgress(*m_HardProgress, world.hard);
    ShowProgress(*m_ExtremeProgress, world.extreme);
    MatchupUtil::ShowStateMark(*m_State, world.state);
}

void MatchupWorldListItem::SetTeamLogo(int teamId) {
    constexpr int side = 190;
    const auto index = static_cast<size_t>(teamId);
    // The team id is the index into the logo table. An id of -1 or one past its end hides the logo
    // instead of reading outside the table.
    const bool isKnown = teamId >= 0 && index < UtilSystem::s_TeamLogo.size();
    m_TeamLogoTex->Owner().SetActive(isKnown);
    if (!isKnown) return;
    m_TeamLogoTex->SetTexture(UtilSystem::s_TeamLogo[index]);
    m_TeamLogoTex->SetSize(side, side);
}

void MatchupWorldListItem::ReleaseTexture() {
    UtilSystem::ReleaseTexture(m_TeamLogoTex, false);
}

// The list

void MatchupWorldListUI::Show(const std::vector<MatchupData::World>& worlds,
                              const EventInfo& eventInfo, SelectWorldCallback callback) {
    m_SelectWorldCallback = std::move(callback);
    // The scroll position is reset at full size, and then the frame gets its former scale back.
    // The three steps must stay in this order, or the reset would work with the size the clip has
    // left.
    const Vec3 scale = m_Frames->LocalScale();
    m_Frames->SetLocalScale(Vec3(1));  // a clip may have left it small
    m_ScrollView->ResetPosition();
    m_Frames->SetLocalScale(scale);
    Owner().SetLocalPosition(Vec3(0));
    Owner().SetActive(true);
    Setup(worlds, eventInfo);
    const auto& bundles = AssetBundleManager::order();
    // A background that is still loaded is used again.
    if (bundles && !m_BG->GetTexture()) {
        bundles->LoadTexture(m_BG, AssetBundleId::MATCHUP2016, "worldbg", {});
    }
}

void MatchupWorldListUI::Setup(const std::vector<MatchupData::World>& worlds,
                               const EventInfo& eventInfo) {
    size_t shown = 0;
    for (const MatchupData::World& world : worlds) {
        // Counts only the rows in use, so skipped worlds leave no gaps. With 4 rows and 6 playable
        // worlds the first 4 appear and the rest are dropped; with 2, the loop below hides the
        // other two rows.
        if (!world.IsPlayable() || shown == m_ListObject.size()) continue;
        Node& row = *m_ListObject[shown++];
        row.SetName(fmt::format("WorldListItem{:02}", world.id));
        row.SetActive(true);
        row.Get<MatchupWorldListItem>()->Setup(world, eventInfo);
    }
    for (size_t i = shown; i < m_ListObject.size(); ++i) m_ListObject[i]->SetActive(false);
    // Runs last, when it is settled which rows are active.
    m_ListGrid->Layout();
}

void MatchupWorldListUI::ReleaseTexture() {
    UtilSystem::ReleaseTexture(m_BG, false);
    for (const Ref<Node>& row : m_ListObject) row->Get<MatchupWorldListItem>()->ReleaseTexture();
}

void MatchupWorldListUI::OnClickMisc(const Ref<Node>& obj) {
    // The row is looked up from the tapped node, as that need not be the row itself.
    const auto row = obj->GetAbove<MatchupWorldListItem>();
    if (!row) return Debug::LogError("worldListItem is null.");
    GuiSoundHelper::PlayOKSound();
    if (!row->WorldData()) return Debug::LogError("world data is null.");
    m_SelectWorldCallback(*row->WorldData(), row->GetEventInfo());
}

}  // namespace game
