/*
 * Switches the race point graph between its daily and battle tabs. Init must run before Show,
 * which reads the stored data.
 */
#include "game/pennant/top/PennantGraphUI.h"

#include "game/ui/UIExtension.h"

namespace game {

COMPONENT(PennantGraphUI)

void PennantGraphUI::Init(const PennantData& data) {
    // Only the address is kept, so the data must outlive its use here.
    m_Data = &data;
    m_Graph->Init();
    // Fewer than two history entries open the daily tab. Without the animation, the graph waits
    // for PlayGraphAnimation.
    Show(data.historyList.size() < 2 ? GraphMode::DAY : GraphMode::BATTLE, false);
}

void PennantGraphUI::Show(GraphMode mode, bool isPlayAnimation) {
    Owner().SetActive(true);
    m_BG->SetActive(true);
    m_Mode = mode;
    UIExtension::ToggleButtonImage(*m_DailyButton, "tab_daily", "tab_daily_off",
                                   mode == GraphMode::DAY);
    UIExtension::ToggleButtonImage(*m_BattleButton, "tab_game", "tab_game_off",
                                   mode == GraphMode::BATTLE);
    m_Graph->Show(*m_Data, mode);
    if (isPlayAnimation) m_Graph->Play();
}

void PennantGraphUI::Hide() {
    Owner().SetActive(false);
    m_BG->SetActive(false);
}

}  // namespace game
