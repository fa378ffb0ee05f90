#pragma once

#include "game/app/SingletonComponent.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/dugout/lineup/DugoutSubSceneBase.h"
#include "game/dugout/lineup/Lineup.h"

namespace game {

class DugoutActiveSubAbilityUI;
class DugoutSOCBattingOrderListUI;
class DugoutSOCBullpenUI;
class DugoutSOCFieldUI;
class DugoutSOCHeaderUI;
class DugoutSOCMainButtons;
class DugoutSOCReinforceUI;
class DugoutSOCRuleUI;
class DugoutSubMemberList;

/// The cup's team, with its bench always below it. The first card that is dragged begins a change,
/// which the player then saves or drops.
class DugoutSOCMainScene : public SingletonComponent<DugoutSOCMainScene, DugoutSubSceneBase>,
                           public DugoutPanelOwner {
public:
    using Chara = Dugout::Chara;
    using Scene = DugoutPanelOwner::Scene;

    void Show() override;
    void Hide() override;

    void ChangeScene(Scene eType, const Chara& cData, bool bHide) override;
    Scene GetScene() const { return m_curScene; }
    Scene GetFieldOrBullpen() const override { return m_FieldOrBullpen; }
    /// The money, and the strength of the team as it stands on the screen.
    void UpdateHeader();

    /// Lets the server deal out the support cards.
    void SelectOrder();
    void DBRequestActiveSubAbility();

    // Changing cards

    void SetChangeMode(bool bEnable);
    bool IsChangeMode() const override { return m_bChanging; }
    Lineup& Team() override { return m_team; }
    DugoutCharaDragThumbnail& DragThumbnail() override { return *m_DragThumbnail; }
    bool IsCatching() const override;
    /// The server isn't asked: what a change does is reckoned here.
    void DBRequestChangeChara(Callback Success, Callback Failure) override;
    void OnCharaChanged() override;
    void FinishChange(Callback Success, Callback Failure) override;
    void CancelChange();

    FIELDS(m_HeaderUI, m_FieldUI, m_BullpenUI, m_BattingOrder, m_SubmemberList, m_ButtonsUI,
           m_RuleUI, m_ReinforceUI, m_DragThumbnail, m_ActiveSubAbilityUI)

protected:
    void Initialize() override;

private:
    void HideScene(Scene eType);
    void ShowTeam(const Chara& cData);
    /// To the team that the server has.
    void ResetTeam();
    void UpdateTeamRule();

    Need<DugoutSOCHeaderUI> m_HeaderUI;
    Need<DugoutSOCFieldUI> m_FieldUI;
    Need<DugoutSOCBullpenUI> m_BullpenUI;
    Need<DugoutSOCBattingOrderListUI> m_BattingOrder;
    Need<DugoutSubMemberList> m_SubmemberList;
    Need<DugoutSOCMainButtons> m_ButtonsUI;
    Need<DugoutSOCRuleUI> m_RuleUI;
    Need<DugoutSOCReinforceUI> m_ReinforceUI;
    Need<DugoutCharaDragThumbnail> m_DragThumbnail;
    Need<DugoutActiveSubAbilityUI> m_ActiveSubAbilityUI;

    Scene m_curScene = Scene::NONE;
    Scene m_FieldOrBullpen = Scene::Field;
    bool m_bChanging = false;
    Lineup m_team;
    bool m_isBenchOld = true;  // its cards have changed since it was last filled
};

}  // namespace game
