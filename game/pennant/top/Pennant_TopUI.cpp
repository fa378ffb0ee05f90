/*
 * Runs the top that has a meter of wins. Its tutorials are chained by callbacks: the general one,
 * the meter's, then those of the season and event, and at the end the caller's callback, which
 * lets the welcome go on. The meter's pages paint example streaks, so the real one is put back
 * after them.
 */
#include "game/pennant/top/Pennant_TopUI.h"

#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(Pennant_TopUI)

void Pennant_TopUI::Hide() {
    m_Meter1->ShowWins(0);
    PennantTopWithEvents::Hide();
}

void Pennant_TopUI::SetEventView(bool isEvent) {
    constexpr int EventHeight = 370;
    constexpr float ButtonsY = -29, RotationY = -5;
    // ShowEvent calls this with false first and then with true for a running event, so visibility
    // and positions are set both ways.
    m_Meter1->Owner().SetActive(!isEvent);
    m_Meter1->Show(m_Data->pennant);
    m_Streak->Owner().SetActive(isEvent);
    m_ButtonParent->SetLocalPosition({0, isEvent ? ButtonsY : 0, 0});
    m_RotationParent->SetLocalPosition({0, isEvent ? RotationY : 0, 0});
    if (isEvent) m_BackGround->SetHeight(EventHeight);
}

void Pennant_TopUI::ShowTutorials(Action callback) {
    UtilTutorial::ShowTutorial(TutorialIds::PENNANT_TOP1,
                               Bind(this, [this, callback] { ShowMeterTutorial(callback); }));
}

/// Its pages show the meter half full, and then full.
void Pennant_TopUI::ShowMeterTutorial(Action callback) {
    // Without data for the meter's tutorial the chain skips to the next link, so the callback is
    // still passed on.
    if (!UtilTutorial::HaveData(TutorialIds::PENNANT_TOP3)) return ShowSeasonTutorial(callback);
    // With ten cells, 5 marks the fifth and leaves the meter normal, while 10 marks the last and
    // switches the meter to its full sprites.
    const auto show = [this](int wins) {
        return Bind(this, [this, wins] { m_Meter1->ShowWins(wins); });
    };
    UtilTutorial::ShowTutorial(TutorialIds::PENNANT_TOP3,
                               Bind(this,
                                    [this, callback] {
                                        m_Meter1->Show(m_Data->pennant);
                                        ShowSeasonTutorial(callback);
                                    }),
                               true, false, {nullptr, show(5), show(10), nullptr});
}

void Pennant_TopUI::ShowSeasonTutorial(Action callback) {
    std::deque<TutorialIds> ids;
    AddSeasonTutorials(ids);
    UtilTutorial::ShowTutorialQueue(std::move(ids), std::move(callback));
}

Routine Pennant_TopUI::LightFlames() {
    return m_Meter1->LightFlames(m_Data->pennant.currentWinNum);
}

}  // namespace game
