#pragma once

#include "game/dugout/lineup/DugoutSubSceneBase.h"
#include "game/dugout/lineup/Lineup.h"

namespace game {

class DugoutActiveSubAbilityUI;
class DugoutBattingOrderListUI;
class DugoutCharaDragThumbnail;
class DugoutSubMemberList;
class SlotPanel;

/// Base of the main screens: that of the dugout, and that of the cup's. One panel shows at a time.
/// While cards are being changed, the team isn't yet the one that the server has.
class DugoutPanelOwner : public DugoutSubSceneBase {
public:
    using Chara = Dugout::Chara;
    using Action = std::function<void()>;
    INNER_ENUM(Scene, NONE = -1, Field = 0, Bullpen, BattingOrder, TeamAbility, ActiveSubAbility,
               Rule, Reinforce)  // the last two only in the cup's

    void Hide() override;

    /// `cData`: the card that the bench begins with, while cards are being changed.
    void ChangeScene(Scene eType, const Chara& cData = nullptr);
    Scene GetScene() const { return m_curScene; }
    Scene GetFieldOrBullpen() const { return m_FieldOrBullpen; }  // which of them showed last

    /// Lets the server arrange the team or its support cards, if the player wants it.
    Routine SelectOrder();
    Routine DBRequestActiveSubAbility();

    // Changing cards

    virtual void SetChangeMode(bool bEnable);
    bool IsChangeMode() const { return m_bChangeMode; }
    Lineup& Team() { return m_team; }  // as it stands on the screen
    /// Shows what that team could do. The server may refuse it: then `Failure` runs instead.
    virtual Routine DBRequestChangeChara(Action Failure) = 0;
    /// Two cards have changed their places, and the rows have, too.
    virtual void OnCharaChanged();
    /// Saves the team as it stands. If that fails, it stays so, and the player can try again.
    virtual Routine FinishChange() = 0;
    Routine FinishChangeMode();  // … and that's it
    void CancelChange() { SetChangeMode(false); }
    Routine AskToCancelChange();

    DugoutCharaDragThumbnail& DragThumbnail() { return *m_DragThumbnail; }
    bool IsCatching() const;  // a card is being dragged: taps don't count

    FIELDS(m_FieldUI, m_BullpenUI, m_BattingOrder, m_ActiveSubAbilityUI, m_SubmemberList,
           m_DragThumbnail)

protected:
    void SetupPanels();
    /// What it showed last, or else `first`.
    void ShowAgain(Scene first, const Chara& cData);

    /// All that surrounds the field and the bullpen.
    virtual void ShowTeam(const Chara& cData) = 0;
    /// The other panels, and what surrounds them.
    virtual void ShowPanel(Scene scene, Scene former) = 0;
    virtual void HidePanel(Scene scene);
    /// To the team that the server has. When the answer to a save got lost, nobody knows that one
    /// until the scene begins anew.
    virtual void ResetTeam();

    Need<SlotPanel> m_FieldUI, m_BullpenUI;
    Need<DugoutBattingOrderListUI> m_BattingOrder;
    Need<DugoutActiveSubAbilityUI> m_ActiveSubAbilityUI;
    Need<DugoutSubMemberList> m_SubmemberList;
    Need<DugoutCharaDragThumbnail> m_DragThumbnail;

    Scene m_curScene = Scene::NONE;
    Scene m_FieldOrBullpen = Scene::Field;
    bool m_bChangeMode = false;
    bool m_isSaveLost = false;
    Lineup m_team;
};

}  // namespace game
