/*
 * Fills a team's batting and pitching tables and shows only the rows within a given range of
 * heights. Setup sorts the players into the two tables, fills as many rows as are needed and sets
 * the pitchers' table below the batters'. It does not place the rows: that is left to the next
 * UpdateEnable, which the m_isChanged flag forces to do its work. The row lists may be longer than
 * the team, so m_batters and m_pitchers tell how many rows count.
 */
#include "game/livescore/PublicViewingTeamPlayersInfoUI.h"

#include <map>

#include "game/livescore/PublicViewingPicture.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(PublicViewingBatterResultUI)
COMPONENT(PublicViewingPitcherResultUI)
COMPONENT(PublicViewingTeamPlayersInfoUI)

using PublicViewing::GamePlayerData;

namespace {

void ShowHand(const Need<SpriteView>& mark, int hand) {
    constexpr std::array names{"Migi", "Hidari", "Ryou"};  // by PublicViewing::HAND
    // Any other value leaves the sprite as it is.
    if (hand >= 1 && hand <= 3) mark->SetSprite(names.at(static_cast<size_t>(hand - 1)));
}

void ShowNumber(const Need<Label>& label, int number) {
    label->SetText(std::to_string(number));
}

}  // namespace

// Lines

void PublicViewingBatterResultUI::Setup(const GamePlayerData& player) {
    m_nBatterId = player.playerId;
    // The stripe goes by the place in the batting order and not by the row, so players who share a
    // place share its colour.
    m_BG->SetSprite(player.lineup % 2 == 1 ? "B_bar1" : "B_bar2");
    m_Num->SetText(player.playing ? std::to_string(player.lineup) : "-");
    m_Position->SetText(player.GetPositions());
    m_PlayerName->SetText(player.name);
    m_Average->SetText(player.avg);
    ShowNumber(m_AtBat, player.atBats);
    ShowNumber(m_Hit, player.hits);
    ShowNumber(m_RBI, player.rbi);
    ShowHand(m_LR, player.battingHand);
}

void PublicViewingBatterResultUI::Highlight(int batterId) {
    // 0 stands for nobody and matches no line, so Highlight(0) clears the colour.
    const bool isAtBat = batterId != 0 && batterId == m_nBatterId;
    m_PlayerName->SetColour(isAtBat ? Colour::Yellow : Colour::White);
}

void PublicViewingPitcherResultUI::Setup(const GamePlayerData& player) {
    m_BG->SetSprite(player.pitchingIndex % 2 == 1 ? "P_bar1" : "P_bar2");
    ShowHand(m_LR, player.pitchingHand);
    m_PlayerName->SetText(player.name);
    m_ERA->SetText(player.era);
    m_Inning->SetText(player.innings);
    ShowNumber(m_PitchCount, player.balls);
    ShowNumber(m_Hit, player.hitsAllowed);
    ShowNumber(m_StrikeOut, player.strikeOuts);
    ShowNumber(m_Sisikyu, player.walks);
    ShowNumber(m_RunsAllowed, player.runsAllowd);
}

// Tables

void PublicViewingTeamPlayersInfoUI::Setup(const PublicViewing::GameTeamData& team) {
    PublicViewingPicture::ShowMark(m_BatterTeamMark, team.teamId);
    PublicViewingPicture::ShowMark(m_PitcherTeamMark, team.teamId);
    // Batters keep the order of team.players. The pointers lead into team and are used only during
    // this call. A player can be in both tables.
    std::vector<const GamePlayerData*> batters;
    std::map<int, const GamePlayerData*> pitchers;  // in the order in which they came
    for (const GamePlayerData& player : team.players) {
        if (player.IsBatter()) batters.push_back(&player);
        if (player.IsPitcher() && player.pitchingIndex > 0)
            pitchers[player.pitchingIndex] = &player;
    }
    m_batters = batters.size();
    m_pitchers = pitchers.size();
    AddRows(m_BatterResult, m_batters);
    AddRows(m_PitcherResult, m_pitchers);
    size_t line = 0;
    for (const GamePlayerData* player : batters) m_BatterResult[line++]->Setup(*player);
    line = 0;
    for (const auto& [index, player] : pitchers) m_PitcherResult[line++]->Setup(*player);
    // RowY of the count is where one more row would begin. By default nine batters give -80 - 9 *
    // 44 = -476, and the pitchers' table starts 20 lower, at -496.
    const float top = m_batters > 0 ? RowY(m_batters) : 0;
    m_BatterResultlParent->SetActive(m_batters > 0);
    m_PitcherResultlParent->SetActive(m_pitchers > 0);
    m_PitcherResultlParent->SetLocalPosition({0, top - m_fSpaceY, 0});
    m_isChanged = true;
}

void PublicViewingTeamPlayersInfoUI::SetBatterHighlight(int batterId) {
    for (const auto& row : m_BatterResult) row->Highlight(batterId);
}

float PublicViewingTeamPlayersInfoUI::GetBottomPos() const {
    const float top = Owner().LocalPosition().y;
    // With nine batters and two pitchers at the default sizes: -496 - 80 - 2 * 44 = -664 from its
    // own top.
    if (m_pitchers > 0) return top + m_PitcherResultlParent->LocalPosition().y + RowY(m_pitchers);
    return m_batters > 0 ? top + RowY(m_batters) : top;
}

void PublicViewingTeamPlayersInfoUI::UpdateEnable(float fMin, float fMax) {
    // Both offsets are added, since the limits are measured one level above the parent, and either
    // node may have moved.
    const float top = Owner().Parent()->LocalPosition().y + Owner().LocalPosition().y;
    // Cheap to call often: without movement or new data nothing is done. The limits themselves are
    // not compared, so new ones take effect only with the next movement or Setup.
    if (top == m_prevPos && !m_isChanged) return;
    m_prevPos = top;
    m_isChanged = false;
    ShowRows(m_BatterResult, m_batters, top, fMin, fMax);
    ShowRows(m_PitcherResult, m_pitchers, top + m_PitcherResultlParent->LocalPosition().y, fMin,
             fMax);
}

// Places every row, but switches on only those that are in use and begin within the limits. Only a
// row's own position is tested, not its height. With top 0 and limits of -400 and 0, row 7 at -388
// is shown and row 8 at -432 is not.
template <class Row>
void PublicViewingTeamPlayersInfoUI::ShowRows(const std::vector<Ref<Row>>& rows, size_t count,
                                              float top, float fMin, float fMax) {
    for (size_t i = 0; i < rows.size(); ++i) {
        const float y = RowY(i);
        rows[i]->Owner().SetLocalPosition({0, y, 0});
        rows[i]->Owner().SetActive(i < count && top + y >= fMin && top + y <= fMax);
    }
}

}  // namespace game
