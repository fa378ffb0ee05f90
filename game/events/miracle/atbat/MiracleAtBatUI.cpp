/*
 * Shows the state of the at-bat on the score board, the stadium's board and the result banner.
 * Setup draws the fixed starting moment and the strikes brought along; after that only
 * SetStrikeCount is needed, as nothing else changes between pitches. The pause button reaches the
 * scene through the action kept by Setup.
 */
#include "game/events/miracle/atbat/MiracleAtBatUI.h"

#include "game/play/stadium/StadiumBoard.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(MiracleHomerunBattingResultUI)
COMPONENT(BattingMiracleHomerunUI)

namespace {

constexpr int Runs = 0, RivalRuns = 1, Outs = 2;

}  // namespace

void MiracleHomerunBattingResultUI::ShowHide(EBATTING_RESULT eResult, bool bOut, Action callback) {
    // The strike-out has no result of its own, so the number of sprites stands in for it: with 9
    // sprites, 9 is passed on.
    const auto strikeOut = static_cast<EBATTING_RESULT>(m_Sprite.size());
    BattingResultUI::ShowHide(bOut ? strikeOut : eResult, std::move(callback));
}

void BattingMiracleHomerunUI::ScoreBoard::setParam(const Moment& moment) {
    m_ScoreHome->SetText(std::to_string(moment.scoreHome));
    m_ScoreVisitor->SetText(std::to_string(moment.scoreVisitor));
    m_InningLabel->SetText(std::to_string(moment.inning) + "回" + (moment.isTop ? "表" : "裏"));
    const auto light = [](const std::vector<Ref<Node>>& lamps, int count) {
        // Sets every lamp, so old lights go out: a count of 2 on three lamps gives on, on, off.
        for (size_t i = 0; i < lamps.size(); ++i) lamps[i]->SetActive(static_cast<int>(i) < count);
    };
    light(m_lstBall, moment.balls);
    light(m_lstStrike, moment.strikes);
    light(m_lstOut, moment.outs);
    light(m_lstDaiya, 0);
    // Base 1 is entry 0; a base without a lamp makes at() throw.
    for (const int base : moment.runners) m_lstDaiya.at(base - 1)->SetActive(true);
}

void BattingMiracleHomerunUI::ScoreBoard::SetStrikeCount(int count) {
    // Limits the count to the lamps there are, and a negative one to 0. Lamps are only turned on
    // here; setParam is what clears them.
    const size_t lit = std::min(m_lstStrike.size(), static_cast<size_t>(std::max(count, 0)));
    for (size_t i = 0; i < lit; ++i) m_lstStrike[i]->SetActive(true);
}

void BattingMiracleHomerunUI::Setup(Action onPause, int strikes) {
    m_onPause = std::move(onPause);
    m_ScoreBoard.setParam({.scoreHome = Runs,
                           .scoreVisitor = RivalRuns,
                           .inning = 9,
                           .runners = {1},
                           .strikes = strikes,
                           .outs = Outs});
    // Needed although the lamps are already lit, because setParam doesn't touch the stadium's
    // board.
    SetStrikeCount(strikes);
}

void BattingMiracleHomerunUI::SetStrikeCount(int count) {
    m_ScoreBoard.SetStrikeCount(count);
    StadiumBoard::Show(0, count, Outs, fmt::format("{} - {}", Runs, RivalRuns));
}

void BattingMiracleHomerunUI::OnClickMisc(const Ref<Node>& obj) {
    // Any node with "Pause" in its name counts as the button.
    if (obj->Name().find("Pause") == std::string::npos) return;
    GuiSoundHelper::PlayNoSound();
    if (m_onPause) m_onPause();
}

}  // namespace game
