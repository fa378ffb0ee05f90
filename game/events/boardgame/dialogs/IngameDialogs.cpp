/*
 * Fills and opens the dialogs around a mini-game: the missions and what they pay before it, the
 * fans and tickets won or lost after it. The start dialogs pass their square to ShowSquare, have
 * MissionsOf join the parallel lists of the reply into missions, and give these to ShowMissions,
 * which writes them into rows that already exist. Everything is filled in before Open, whose
 * answer each Show returns. Only the ticket dialog adds a choice of its own, which OnClickMisc
 * turns into NORMAL or HARD.
 */
#include "game/events/boardgame/dialogs/IngameDialogs.h"

#include <algorithm>
#include <cstdlib>

#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/RowList.h"

namespace game {

COMPONENT(SugorokuGame::BattingStartDialog)
COMPONENT(SugorokuGame::PitchingStartDialog)
COMPONENT(SugorokuGame::PressureFortuneTicketDialog)
COMPONENT(SugorokuGame::IngameResultDialog)
COMPONENT(Sugoroku_BattingPressureFortuneTicketHowToPlayDialog)

}  // namespace game

namespace game::SugorokuGame {

// Missions

std::vector<MissionDialog::Mission> MissionDialog::MissionsOf(Texts texts, Numbers fans,
                                                              Numbers tickets) {
    // The lists are parameters by value, so only copies are reversed. As that happens before the
    // cut to the shortest list, entries pair up from the highest down: with three texts and two
    // fan counts, the lowest text drops out.
    std::ranges::reverse(texts);
    std::ranges::reverse(fans);
    std::ranges::reverse(tickets);
    std::vector<Mission> missions;
    for (size_t i = 0; i < std::min({texts.size(), fans.size(), tickets.size()}); ++i) {
        missions.push_back({texts[i], fans[i], tickets[i]});
    }
    return missions;
}

void MissionDialog::ShowMissions(const std::vector<Mission>& missions, size_t first, size_t count) {
    // `i` counts missions and `first + i` counts rows, and the loop ends quietly where the rows
    // do. With `first` 2, `count` 2 and a single mission, row 2 shows it and row 3 hides.
    for (size_t i = 0; i < count && first + i < m_Mission.size(); ++i) {
        const Node& row = *m_Mission[first + i];
        m_Mission[first + i]->SetActive(i < missions.size());
        if (i >= missions.size()) continue;
        SetText(row, "Point", missions[i].text);
        SetText(row, "Fan", std::to_string(missions[i].fans));
        // Rows without this label are normal, so the ticket count is written only where there is a
        // place for it.
        if (row.Find("Omikuji")) SetText(row, "Omikuji", std::to_string(missions[i].tickets));
    }
}

Answer<int> BattingStartDialog::Show(int id, const RouletteIngameData& game) {
    // The breakable targets share a title.
    const int breakable = static_cast<int>(PanelId::BATTING_BONNO);
    // Relies on the order of PanelId: ids after BATTING_BONNO up to and including
    // BATTING_GOLDEN_WEEK count as targets. A new id put between them would get the shared title,
    // too.
    const bool isBreakable = id > breakable && id <= static_cast<int>(PanelId::BATTING_GOLDEN_WEEK);
    ShowSquare(id, isBreakable ? breakable : id);
    m_Name->SetText(game.title);
    // Zeros, as many as there are fan counts. An empty list would make MissionsOf return no
    // missions at all.
    const Numbers noTickets(game.clearPoint.size());
    ShowMissions(MissionsOf(game.requiredScoreText, game.clearPoint, noTickets));
    return Open();
}

Answer<int> PitchingStartDialog::Show(int id, const RouletteIngameData& game) {
    ShowSquare(id);
    ShowMissions(MissionsOf(game.requiredScoreText, game.clearPoint, game.clearTicket));
    return Open();
}

Answer<int> PressureFortuneTicketDialog::Show(int id, const RouletteIngameData& game) {
    ShowSquare(id);
    const Texts& texts = game.requiredScoreText;
    std::vector<Mission> missions = MissionsOf(texts, game.clearPoint, game.clearTicket);
    std::vector<Mission> hard = MissionsOf(texts, game.clearPointHard, game.clearTicketHard);
    if (SugorokuGameUtil::IsMoonMap(SugorokuGameData::Top().stage.stageId)) {
        // Doubles the tickets of the highest mission, which is at index 0 after MissionsOf, and
        // only if they are still the usual number: 10 becomes 20, or 20 becomes 40 for the hard
        // one. Any other number stays as it came.
        const auto twice = [](std::vector<Mission>& rows, int usual) {
            if (!rows.empty() && rows[0].tickets == usual) rows[0].tickets *= 2;
        };
        twice(missions, CLEAR_COUNT_NORMAL_DEF);
        twice(hard, CLEAR_COUNT_HARD_DEF);
    }
    // Rows 0 and 1 are for the normal difficulty, 2 and 3 for the hard one.
    constexpr size_t each = 2;  // rows of a difficulty
    ShowMissions(missions, 0, each);
    ShowMissions(hard, each, each);
    return Open();
}

void PressureFortuneTicketDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Any button but the hard one that gets here means NORMAL.
    CloseWith(obj->Name() == "ChallengeHardButton" ? HARD : NORMAL);
}

// The result

std::string IngameResultDialog::TextOf(const TopResult& result) {
    const std::string fans = fmt::format("{}人のファン", result.addPoint);
    const int tickets = result.addTicketCount;
    if (tickets == 0) return fans + "を獲得！";
    // A negative count is a loss. The sentence already says so, hence the number goes without its
    // sign: -2 reads as x2.
    return tickets > 0
               ? fmt::format("{}と\nおみくじ券x{}を獲得！", fans, tickets)
               : fmt::format("{}を獲得!!\nおみくじ券x{}枚を失った...", fans, std::abs(tickets));
}

Answer<int> IngameResultDialog::Show(const TopResult& result) {
    ShowOutcome(result.isSuccess, "success", "failure");
    m_ItemText->SetText(TextOf(result));
    m_Omikuji->Owner().SetActive(result.addTicketCount != 0);
    if (result.addTicketCount != 0) ShowRowPicture(m_Omikuji, result.GetOmikujiImageUrl());
    // Comes after the text and the visibility of the picture are settled, so that the grid
    // arranges the final state.
    m_ItemGrid->Layout();
    return Open(Say(result.voice));
}

}  // namespace game::SugorokuGame

namespace game {

Answer<int> Sugoroku_BattingPressureFortuneTicketHowToPlayDialog::Show(
    const std::string& imageUrl) {
    ShowRowPicture(m_fortuneIconSuccessTex, imageUrl);
    ShowRowPicture(m_fortuneIconFailureTex, imageUrl);
    return Open();
}

}  // namespace game
