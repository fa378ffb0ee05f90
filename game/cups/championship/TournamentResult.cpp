/*
 * Lists the player's decided matches, the latest first, and opens replays from them. SetData
 * builds the records and hands them to the row list, with TournamentMatchRow::Setup to fill a row.
 * PlayResultAnimation then slides in the rows that are there, so it belongs after SetData. A click
 * is traced back by the row's place in m_listMatchResult, which must keep the order that was
 * shown.
 */
#include "game/cups/championship/TournamentResult.h"

#include "game/app/Baseball_System.h"
#include "game/app/Common.h"
#include "game/cups/championship/TournamentController.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

using namespace Baseball::Tournament;

COMPONENT(TournamentMatchRow)
COMPONENT(TournamentResult)

void TournamentMatchRow::BattleData::Setup(const Battle* battle) const {
    const bool isPlayed = battle && battle->IsFixed();
    m_ReplayButton->SetActive(isPlayed);
    if (!isPlayed) {
        m_BattleNumLabel->SetText("-");
        m_WinLoseLabel->SetText("");
        return m_cBG->SetSprite("normal_bg");
    }
    // The higher score is yellow: 1 against 2 gives 1-[fffc00]2[-]. Equal scores take the winning
    // branch. fmt::runtime is needed because the format is chosen at run time.
    const bool isLost = battle->MyScore < battle->EnemyScore;
    m_BattleNumLabel->SetText(
        fmt::format(fmt::runtime(isLost ? "{}-[fffc00]{}[-]" : "[fffc00]{}[-]-{}"), battle->MyScore,
                    battle->EnemyScore));
    m_WinLoseLabel->SetText(isLost ? "LOSE" : "[fffc00]WIN[-]");
    m_cBG->SetSprite(isLost ? "history_lose" : "history_win");
}

void TournamentMatchRow::Setup(const Record& record) {
    const auto& enemy = record.result.EnemyTeam;
    m_cTitle->SetText(record.title);
    m_cPlayerTeamLogo->SetSprite(
        Baseball_System::Util::GetTeamSpriteName("Frame_logo_", record.myTeamId));
    m_cEnemyTeamLogo->Owner().SetActive(enemy.has_value());
    if (enemy) {
        m_cEnemyTeamLogo->SetSprite(
            Baseball_System::Util::GetTeamSpriteName("Frame_logo_", int(enemy->TeamId)));
    }
    // Battles count from 1, so place 0 asks for battle 1. Without an opponent each place is shown
    // as not played.
    for (size_t i = 0; i < m_listBattleData.size(); ++i) {
        m_listBattleData[i].Setup(enemy ? record.result.GetBattle(int(i) + 1) : nullptr);
    }
}

void TournamentResult::SetData(const TournamentModel& data) {
    m_listMatchResult.clear();
    const Team* mine = data.ShownTeam();
    for (const auto& [roundNumber, round] : data.Rounds) {
        for (const auto& [matchNumber, match] : round.Matches) {
            // Undecided matches are left out, so a record's place doesn't tell its numbers; it
            // carries round and match for the replay.
            if (!match.IsFixed) continue;
            m_listMatchResult.push_back(
                {roundNumber, matchNumber,
                 fmt::format("{} {} {}", Common::Msg(MsgListEnum::FINAL_TOURNAMENT),
                             round.NowRoundString, match.Title),
                 match, mine ? int(mine->TeamId) : 0});
        }
    }
    std::ranges::reverse(m_listMatchResult);
    m_ScrolleView->Show(m_listMatchResult, &TournamentMatchRow::Setup);
}

void TournamentResult::PlayResultAnimation() {
    PlayInAnimation(nullptr);
    constexpr size_t SLIDING = 4;
    const auto& rows = m_ScrolleView->contents->Owner().Children();
    for (size_t i = 0; i < std::min(rows.size(), SLIDING); ++i) {
        // x is read before the shift and is where the tween ends, so the rows must be at rest.
        // With a delay of 0.3 s the fourth row starts at 0.9 s and arrives at 1.4 s.
        const float x = rows[i]->LocalPosition().x;
        rows[i]->SetLocalPosition(rows[i]->LocalPosition() + Vec3(1000, 0, 0));
        Tween::Move(rows[i], {.x = x},
                    {.seconds = 0.5f,
                     .delay = m_InAnimDelay * float(i),
                     .easing = Easing::SineOut,
                     .local = true});
    }
}

void TournamentResult::OnClickSelect(const Ref<Node>& obj, int nNum) {
    const size_t place = m_ScrolleView->RecordOf(*obj);
    if (place >= m_listMatchResult.size()) return;
    GuiSoundHelper::PlayOKSound();
    m_Ctrl->ChangeSceneToReplay(m_listMatchResult[place].round, m_listMatchResult[place].match,
                                nNum);
}

}  // namespace game
