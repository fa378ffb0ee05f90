#pragma once

#include "game/cups/dugout/SubDugoutReinforceUI.h"
#include "game/cups/soc/RegularTournament_ViewBase.h"

namespace game {

/// Hosts the reinforcements at the cup's top: without its header, on a background of their own.
class SOC_ReinforceView : public RegularTournament_ViewBase {
public:
    void Enter(Action onOpened) override;
    void Initialize() override;
    void Leave(Action onClosed) override;

    FIELDS_OF(RegularTournament_ViewBase, m_ReinforceUI)

private:
    Need<SubDugoutReinforceUI> m_ReinforceUI;
};

}  // namespace game
