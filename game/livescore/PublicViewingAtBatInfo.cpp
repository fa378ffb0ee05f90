/*
 * Shows the banner for an at-bat's result and, independently of it, a line of game messages that
 * changes on a timer. SetTeams and ShowResult only fill the banner's widgets; Play adds the score
 * and starts it. The messages run in a routine, which a new list or Clear stops before anything
 * else is shown on the line.
 */
#include "game/livescore/PublicViewingAtBatInfo.h"

#include "game/livescore/PublicViewingPicture.h"

namespace game {

COMPONENT(PublicViewingAtBatInfo)

void PublicViewingAtBatInfo::Clear() {
    m_Banner->Stop();
    m_Banner->Owner().SetActive(false);
    // The routine must stop before the line is emptied, or its next message would bring the line
    // back.
    StopRoutines();
    ShowMessage("");
}

void PublicViewingAtBatInfo::SetTeams(int home, int visit) {
    // A logo is loaded only when its team changes. Both ids start at 0, so a first call with 0
    // loads nothing.
    if (std::exchange(m_home, home) != home) PublicViewingPicture::ShowLogo(m_LogoLeft, home);
    if (std::exchange(m_visit, visit) != visit) PublicViewingPicture::ShowLogo(m_LogoRight, visit);
}

void PublicViewingAtBatInfo::ShowResult(const std::string& text, bool isHit) {
    m_CurrentResult->SetText(text);
    m_CurrentResult->SetColour(isHit ? Colour{1, 0.2f, 0.15f, 1} : Colour::White);
    m_CurrentResult->SetOutline(isHit ? Colour::White : Colour::Black);
}

void PublicViewingAtBatInfo::Play(int rbi, int homeRuns, int visitRuns, bool top) {
    m_ScoreLeft->SetText(std::to_string(homeRuns));
    m_ScoreRight->SetText(std::to_string(visitRuns));
    m_Banner->Owner().SetActive(true);
    // With rbi 0 the plain clip runs, whoever bats. With 2, the half of the inning decides: the
    // visitors bat in the top.
    m_Banner->Play(rbi < 1 ? "PublicViewingDetailUI_AtBat"
                   : top   ? "PublicViewingDetailUI_AtBatRunVisit"
                           : "PublicViewingDetailUI_AtBatRunHome");
}

void PublicViewingAtBatInfo::ShowGameMessages(std::vector<std::string> messages) {
    StopRoutines();
    if (Running()) StartRoutine(ShowMessages(std::move(messages)));
}

Routine PublicViewingAtBatInfo::ShowMessages(std::vector<std::string> messages) {
    constexpr float secondsForEach = 4.5f;
    // Three messages appear at 0, 4.5 and 9 seconds. The last one stays, since only an empty list
    // or Clear empties the line.
    if (messages.empty()) ShowMessage("");
    for (const std::string& message : messages) {
        ShowMessage(message);
        co_await Seconds(secondsForEach);
    }
}

void PublicViewingAtBatInfo::ShowMessage(const std::string& text) {
    // The same text again leaves the line alone, so its clip doesn't restart.
    if (text == m_CurrentResultDetail->Text()) return;
    m_CurrentResultDetail->SetText(text);
    m_Message->Owner().SetActive(!text.empty());
    if (!text.empty()) m_Message->Play("PublicViewingDetailUI_AtBatMessage");
}

}  // namespace game
