/*
 * Runs the top that has a graph and flames. Show rearms the graph's animation, which then plays
 * once, either as its tutorial is queued or when the welcome reaches OnIdle, whichever comes
 * first.
 */
#include "game/pennant/top/PennantTopUI2019.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(PennantTopUI2019)

void PennantTopUI2019::Show(PennantData& data) {
    // Cleared before the base call, because that starts the welcome, which can lead to PlayGraph.
    m_HasGraphPlayed = false;
    m_Flames->Hide();
    PennantTopWithEvents::Show(data);
}

void PennantTopUI2019::Hide() {
    m_Flames->Hide();
    PennantTopWithEvents::Hide();
}

void PennantTopUI2019::SetEventView(bool isEvent) {
    if (isEvent) return m_Graph->Hide();
    m_Graph->Init(*m_Data);
}

void PennantTopUI2019::PlayGraph() {
    // The exchange sets the flag and returns its old value, so a second call does nothing.
    if (!std::exchange(m_HasGraphPlayed, true)) m_Graph->PlayGraphAnimation();
}

void PennantTopUI2019::ShowTutorials(Action callback) {
    std::deque ids{TutorialIds::PENNANT_TOP1, TutorialIds::PENNANT_2019_WINNING_STREAK};
    if (m_Data->IsBrixaClass()) ids.push_back(TutorialIds::PENNANT_2019_BRIXACLASS_TOP);
    const TutorialIds graph = TutorialIds::PENNANT_2019_GRAPH;
    // A graph of fewer than two history entries gets no tutorial; its animation is then left to
    // OnIdle.
    if (m_Data->historyList.size() > 1 && UtilTutorial::HaveData(graph)) {
        ids.push_back(graph);
        PlayGraph();
    }
    AddSeasonTutorials(ids);
    UtilTutorial::ShowTutorialQueue(std::move(ids), std::move(callback));
}

Routine PennantTopUI2019::LightFlames() {
    if (m_Data->IsQVXOpen()) co_await m_Flames->Light(m_Data->pennant.currentWinNum);
}

void PennantTopUI2019::OnClickMisc(const Ref<Node>& obj) {
    const bool isDaily = obj->Name() == "DailyButton";
    if (!isDaily && obj->Name() != "BattleButton") return PennantTopWithEvents::OnClickMisc(obj);
    if (!TouchEnable()) return;
    GuiSoundHelper::PlayOKSound();
    m_Graph->Show(isDaily ? GraphMode::DAY : GraphMode::BATTLE, true);
}

}  // namespace game
