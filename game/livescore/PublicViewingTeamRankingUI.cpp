/*
 * Fills the standings panel for the two leagues and their inter-league games, and switches the
 * league tables between overall figures and head-to-head records. Fetch requests the ranking data;
 * ShowFetched reads it from the data manager and gives each table to a League, which hands every
 * club line its own row plus the whole table, because the head-to-head columns follow the table's
 * order. The view flag takes the same path down from panel to League to line, so headings and rows
 * change together.
 */
#include "game/livescore/PublicViewingTeamRankingUI.h"

#include <algorithm>

#include "game/app/UtilSystem.h"
#include "game/livescore/PublicViewingDataManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(PublicViewingTeamDetailUI)
COMPONENT(PublicViewingTeamRankingUI)

using PublicViewing::DataManager;
using PublicViewing::TeamRankDetailData;

// A club

void PublicViewingTeamDetailUI::Setup(const Row& row, const std::vector<Row>& table) {
    UtilSystem::SetTeamMascotIcom(m_TaemLogo, row.teamId);
    const std::pair<const Need<Label>&, int> figures[] = {{m_Rank, row.rank},
                                                          {m_Games, row.games},
                                                          {m_Wins, row.wins},
                                                          {m_Losses, row.losses},
                                                          {m_Ties, row.ties}};
    for (const auto& [label, figure] : figures) label->SetText(std::to_string(figure));
    m_Pct->SetText(row.pct);
    // A champion shows the title word whatever the other figures are. Otherwise a magic number of
    // 1 or more wins over the games behind: magic 5 gives "M5", magic 0 gives row.gb.
    m_Gb->SetText(row.champion ? "優勝" : row.magic < 1 ? row.gb : fmt::format("M{}", row.magic));
    // Column i stands for the club in row i of the table, so columns and rows share one order. The
    // smallest of the three sizes bounds every index used below.
    for (size_t i = 0; i < std::min({table.size(), m_Vs.size(), m_VsTies.size()}); ++i) {
        const int other = table[i].teamId;
        const auto record =
            std::ranges::find(row.targets, other, &PublicViewing::TeamRankTargetData::teamId);
        // A club's own column, and one for a club without a record, both get "-". The record may
        // be the end iterator, so it is only read behind this flag.
        const bool isKnown = record != row.targets.end() && other != row.teamId;
        m_Vs[i]->SetText(isKnown ? fmt::format("{}-{}", record->wins, record->losses) : "-");
        m_VsTies[i]->SetText(isKnown && record->ties > 0 ? fmt::format("({})", record->ties) : "");
    }
}

void PublicViewingTeamDetailUI::SetView(bool total) {
    m_TotalParent->SetActive(total);
    m_VsParent->SetActive(!total);
}

// A table

void PublicViewingTeamRankingUI::League::Setup(const std::vector<TeamRankDetailData>& table) const {
    for (size_t i = 0; i < m_TeamRankUI.size(); ++i) {
        // Lines beyond the table are hidden, and only the others are filled: four clubs on six
        // lines leave the last two inactive.
        m_TeamRankUI[i]->Owner().SetActive(i < table.size());
        if (i < table.size()) m_TeamRankUI[i]->Setup(table[i], table);
    }
    for (size_t i = 0; i < std::min(m_TeamLogo.size(), table.size()); ++i) {
        UtilSystem::SetTeamMascotIcom(m_TeamLogo[i], table[i].teamId);
    }
}

void PublicViewingTeamRankingUI::League::SetView(bool total) const {
    // The headings are optional here, so each is tested before use; the lines below are switched
    // either way.
    if (m_TotalParent) m_TotalParent->SetActive(total);
    if (m_VsParent) m_VsParent->SetActive(!total);
    for (const auto& row : m_TeamRankUI) row->SetView(total);
}

// The panel

ServerAnswer PublicViewingTeamRankingUI::Fetch(int64_t) {
    return DataManager::DBRequestTeamRanking();
}

void PublicViewingTeamRankingUI::ShowFetched(int64_t) {
    const PublicViewing::TeamRankData& data = *DataManager::GetTeamRankingData();
    // With either league's table empty the panel is neither opened nor changed. The inter-league
    // table may be empty, which only hides its section.
    if (data.central.empty() || data.pacific.empty()) return;
    Open();
    m_Date->SetText(data.GetDate() + "試合終了時点");
    m_TopLeague.Setup(data.pacific);
    m_BottomLeague.Setup(data.central);
    m_InterParent->SetActive(!data.inter.empty());
    m_InterLeague.Setup(data.inter);
    // The inter-league table stays on the overall figures: the panel's own SetView leaves it out,
    // so its view has to be set here.
    m_InterLeague.SetView(true);
    SetView(true);
    m_ScrollView->ResetPosition();
}

void PublicViewingTeamRankingUI::SetView(bool total) {
    m_bTotalView = total;
    m_ChangeViewButton->SetSprite(total ? "btntaisenseiseki" : "btnJunihyo");
    m_TopLeague.SetView(total);
    m_BottomLeague.SetView(total);
}

void PublicViewingTeamRankingUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "ChangeView") return;
    GuiSoundHelper::PlayNoSound();
    SetView(!m_bTotalView);
}

void PublicViewingTeamRankingUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Hide();
    GUIOverlayManager::I()->ShowPublicViewingTop();
}

void PublicViewingTeamRankingUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Hide();
}

}  // namespace game
