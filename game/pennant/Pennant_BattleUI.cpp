/*
 * Leads a match from the server's JSON to the closing banner, as a chain of callbacks.
 * StartLoadAndShow stores the final callback, fills the board and the banner, and shows the
 * line-ups. When these are done the timer starts, and OnResultShown then lets the banner end the
 * replay.
 */
#include "game/pennant/Pennant_BattleUI.h"

#include "game/app/SoundCalls.h"
#include "game/data/UtilJSON.h"

namespace game {

COMPONENT(Pennant_BattleUI)

void Pennant_BattleUI::OnWake() {
    WholeReplay::OnWake();
    m_ReplayUI->SetSkipButtonCallback([this] { Skip(); });
    m_ReplayUI->SetBackButtonCallback([this] { EndCallback(); });
}

void Pennant_BattleUI::StartLoadAndShow(const JSONElement& match, bool isNew,
                                        Action finishReplayCallback) {
    Begin(std::move(finishReplayCallback));
    GetJson(match, isNew);
    Show();
}

void Pennant_BattleUI::GetJson(const JSONElement& match, bool isNew) {
    ReplayData::Deserialize(m_cData, match);
    m_ReplayUI->Setup(m_cData, isNew);
    int racePoints = 0, medals = 0;
    const JSONElement pointDiff = match.getElement("pointDiff");
    // The list has one entry per side. If it is absent or too short for the player's side, the
    // points stay 0 and the banner's parts stay hidden.
    if (pointDiff && pointDiff.getCount() > m_cData.UserSide()) {
        racePoints = pointDiff.getValueInt(m_cData.UserSide());
    }
    UtilJSON::GetInt(medals, "addMedal", match);
    m_RPEffect->Initialize(racePoints, medals, IsWon());
    Init();
    SoundCalls::PlayBGMById("pennant_battle", 1);
}

void Pennant_BattleUI::Show() {
    Owner().SetActive(true);
    m_SetUI->Show(
        m_cData, [this] { StartTimer(); }, GaugeTotalMax());
}

void Pennant_BattleUI::OnResultShown() {
    m_RPEffect->Show([this] { EndCallback(); });
}

}  // namespace game
