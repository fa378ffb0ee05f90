/*
 * Fills a two-line score board and a list of the plays of a half inning. The board's Setup first
 * writes both lines, which resets each cell's text and colour, then marks the current half on top
 * of that, and last fits the columns to the number of innings. The list reuses its rows from one
 * Setup to the next and adds up their heights, so that GetBottomPos can tell where the next thing
 * may begin.
 */
#include "game/livescore/PublicViewingScoreBoradUI.h"

#include <algorithm>

#include "game/livescore/PublicViewingPicture.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(PublicViewingScoreBoradUI)
COMPONENT(PublicViewingInningHistory)

using PublicViewing::GameScoreData;
using PublicViewing::GameTeamData;

// The board

void PublicViewingScoreBoradUI::Setup(const GameTeamData& top, const GameTeamData& bottom,
                                      const PublicViewing::GameInfo& info) {
    constexpr int usual = 9;
    SetScores(m_Top, top, true);
    SetScores(m_Bottom, bottom, false);
    HighlightCurInning(info.inning, info.top, info.outs > 2);
    // Never below nine, so the division by count - 1 in SetMaxInning is by 8 at least.
    SetMaxInning(std::max(usual, info.inning));
}

void PublicViewingScoreBoradUI::SetScores(const Line& line, const GameTeamData& team,
                                          bool bTop) const {
    PublicViewingPicture::ShowMark(line.m_TeamMark, team.teamId);
    line.m_Runs->SetText(std::to_string(team.runs));
    line.m_Hits->SetText(std::to_string(team.hits));
    line.m_Errors->SetText(std::to_string(team.errors));
    for (size_t i = 0; i < line.m_Score.size(); ++i) {
        const int inning = static_cast<int>(i) + 1;
        // Found by the inning's number and not by its place in the list, so a gap in the data
        // leaves just that cell hidden.
        const auto found = std::ranges::find(team.scores, inning, &GameScoreData::inning);
        const bool isShown = found != team.scores.end() && found->IsDisplay();
        const Ref<Label>& cell = line.m_Score[i];
        cell->Owner().SetActive(isShown);
        cell->SetColour(m_DefaultColor);
        cell->SetText("");
        if (!isShown) continue;
        // Only the home team, which bats last, can go without its half or end the game in it.
        cell->SetText(!bTop && found->IsBatsu() ? "X"
                                                : std::to_string(found->score) +
                                                      (!bTop && found->IsSayonara() ? "x" : ""));
    }
}

// Has to run after SetScores, which may have hidden the cell. While the half goes on, a 0 is shown
// as "-"; after the third out it stays 0. An inning without a cell is passed over.
void PublicViewingScoreBoradUI::HighlightCurInning(int inning, bool bTop, bool bEndInning) const {
    const auto& cells = (bTop ? m_Top : m_Bottom).m_Score;
    if (inning < 1 || inning > static_cast<int>(cells.size())) return;
    const Ref<Label>& cell = cells[static_cast<size_t>(inning - 1)];
    cell->Owner().SetActive(true);
    cell->SetColour(m_CurColor);
    if (cell->Text().empty() || (cell->Text() == "0" && !bEndInning)) cell->SetText("-");
}

void PublicViewingScoreBoradUI::SetMaxInning(int count) const {
    const bool isUsual = count <= 9;
    const Vec3 columns = isUsual ? m_ScoreRHEBasePos : m_ScoreRHEExtPos;
    const auto place = [](const Need<Node>& column, float x) {
        const Vec3 before = column->LocalPosition();
        column->SetLocalPosition({x, before.y, before.z});
    };
    place(m_Runs, columns.x);
    place(m_Hits, columns.y);
    place(m_Errors, columns.z);
    for (size_t i = 0; i < m_Inning.size(); ++i) {
        m_Inning[i]->Owner().SetActive(static_cast<int>(i) < count);
    }
    const float width = isUsual ? m_fIningBaseWidth : m_fIningExtWidth;
    for (const auto& grid : {m_InningGrid, m_Top.m_Grid, m_Bottom.m_Grid}) {
        // The width spans the gaps between the columns, one fewer than the innings: by default 300
        // / 8 = 37.5 for nine, 340 / 11 = about 30.9 for twelve.
        grid->cellWidth = width / static_cast<float>(count - 1);
        grid->Layout();
    }
}

// The plays

void PublicViewingInningHistory::Setup(const PublicViewing::GameInningData* data,
                                       const std::string& title, int score) {
    m_TitleText->SetText(title);
    m_bottom = -m_Height;
    // Rows of an earlier, longer half would otherwise stay in sight. Without data only the title
    // is left, and the score text keeps what it had.
    for (const auto& entry : m_HistroyListBG) entry->SetActive(false);
    if (!data) return;
    const size_t count = data->history.size();
    AddRows(m_HistroyListBG, count, 2);
    // Counted down so that the last play comes first. With a title of 100 and two texts 24 and 44
    // high, the second play lies at -100 with height 60, the first at -160 with height 40, and
    // m_bottom ends at -200.
    for (size_t i = count; i-- > 0;) {
        constexpr int margin = 16;
        const Ref<Node>& entry = m_HistroyListBG[i];
        entry->SetActive(true);
        const Ref<Label> text = entry->GetBelow<Label>();
        text->SetText(data->history[i]);
        const int height = text->Height() + margin;
        entry->Get<SpriteView>()->SetHeight(height);
        entry->SetLocalPosition({0, m_bottom, 0});
        m_bottom -= static_cast<float>(height);
    }
    m_ScoreText->SetText(std::to_string(score));
    m_ScoreText->SetColour(score != 0 ? Colour::Yellow : Colour::White);
}

// A switched-off list takes no room: whatever follows moves up to its top.
float PublicViewingInningHistory::GetBottomPos() const {
    const float top = Owner().LocalPosition().y;
    return Owner().Active() ? top + m_bottom : top;
}

}  // namespace game
