#pragma once

#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/board/PanelUI.h"

namespace game::Struckout {

/// The stack at the edge of the screen, from which broken panels are replaced. The top one is
/// larger. It has at least as many places as the game's stack.
class PanelQueueUI : public SingletonComponent<PanelQueueUI> {
public:
    void SetUp();
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }
    const PanelUI& Panel(size_t index) const {
        return *m_Panels.at(std::min(index, m_Panels.size() - 1));
    }

    /// The stack moves up by so many places. Returns how long that takes, in seconds.
    float PlayChargePanelAnimation(int chargeNum);

    FIELDS(m_Panels)

protected:
    void Initialize() override { Hide(); }

private:
    std::vector<Ref<PanelUI>> m_Panels;  // the next one first
};

}  // namespace game::Struckout
