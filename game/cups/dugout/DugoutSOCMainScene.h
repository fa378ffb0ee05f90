#pragma once

#include "game/app/SingletonComponent.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"

namespace game {

class DugoutSOCHeaderUI;
class DugoutSOCMainButtons;
class DugoutSOCReinforceUI;
class DugoutSOCRuleUI;

/// The cup's team, with its bench always below it. The first card that is dragged begins a change,
/// which the player then saves or drops.
class DugoutSOCMainScene : public SingletonComponent<DugoutSOCMainScene, DugoutPanelOwner> {
public:
    void Show() override;
    /// The money, and the strength of the team as it stands on the screen.
    void UpdateHeader();

    void SetChangeMode(bool bEnable) override;
    /// The server isn't asked: what a change does is reckoned here.
    Routine DBRequestChangeChara(Action Failure) override;
    Routine FinishChange() override;

    FIELDS_OF(DugoutPanelOwner, m_HeaderUI, m_ButtonsUI, m_RuleUI, m_ReinforceUI)

protected:
    void Initialize() override;
    void ShowTeam(const Chara& cData) override;
    void ShowPanel(Scene scene, Scene former) override;
    void HidePanel(Scene scene) override;
    void ResetTeam() override;

private:
    void UpdateTeamRule();

    Need<DugoutSOCHeaderUI> m_HeaderUI;
    Need<DugoutSOCMainButtons> m_ButtonsUI;
    Need<DugoutSOCRuleUI> m_RuleUI;
    Need<DugoutSOCReinforceUI> m_ReinforceUI;

    bool m_isBenchOld = true;  // its cards have changed since it was last filled
};

}  // namespace game
