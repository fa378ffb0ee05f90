#pragma once

#include <memory>

#include "game/app/SingletonComponent.h"
#include "game/dugout/data/TopData.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/dugout/lineup/DugoutSubSceneBase.h"
#include "game/dugout/lineup/Lineup.h"

namespace game {

class DugoutActiveSubAbilityUI;
class DugoutBattingOrderListUI;
class DugoutBullpenUI;
class DugoutFieldUI;
class DugoutHeaderUI;
class DugoutMainButtons;
class DugoutSubMemberList;
class DugoutTeamAbilityUI;

/// The team: on the field, in the bullpen, in batting order, with what it can do. While cards are
/// being changed, it isn't yet the one that the server has.
class DugoutMainScene : public SingletonComponent<DugoutMainScene, DugoutSubSceneBase>,
                        public DugoutPanelOwner {
public:
    using Chara = Dugout::Chara;
    using Scene = DugoutPanelOwner::Scene;
    /// What shows in place of the team.
    INNER_ENUM(SubScene, SelectFieldMascotUI = 22, SelectBattingMascotUI, SelectSubCatcher1UI,
               SelectSubCatcher2UI, MemberList = 28)

    void Show() override;
    void Hide() override;

    void ChangeScene(Scene eType, const Chara& cData, bool bHide) override;
    Scene GetScene() const { return m_curScene; }
    Scene GetFieldOrBullpen() const override { return m_FieldOrBullpen; }
    void ChangeSubScene(SubScene subScene, const Chara& cData);

    /// Lets the server arrange the team or its support cards; then it shows there.
    void SelectOrder(Scene backScene);
    void DBRequestTeamAbility();
    void DBRequestActiveSubAbility();

    // Changing cards

    void SetChangeMode(bool bEnable);
    bool IsChangeMode() const override { return m_bChangeMode; }
    Lineup& Team() override { return m_team; }
    DugoutCharaDragThumbnail& DragThumbnail() override { return *m_DragThumbnail; }
    bool IsCatching() const override;
    void DBRequestChangeChara(Callback Success, Callback Failure) override;
    void OnCharaChanged() override;
    void FinishChange(Callback Success, Callback Failure) override;
    void CancelChange() { SetChangeMode(false); }

    FIELDS(m_HeaderUI, m_FieldUI, m_BullpenUI, m_BattingOrder, m_TeamAbilityUI, m_ButtonsUI,
           m_SubmemberList, m_DragThumbnail, m_ActiveSubAbilityUI)

protected:
    void Initialize() override;

private:
    using Bonus = std::shared_ptr<Dugout::AnniversaryIncentiveBonus>;

    void HideScene(Scene eType);
    void ShowFooter();
    void OnClickFooterDugout();
    void ChangeSuccess();
    /// The server's answers about a change that wasn't saved don't count any more.
    void DropPreview();

    Need<DugoutHeaderUI> m_HeaderUI;
    Need<DugoutFieldUI> m_FieldUI;
    Need<DugoutBullpenUI> m_BullpenUI;
    Need<DugoutBattingOrderListUI> m_BattingOrder;
    Need<DugoutTeamAbilityUI> m_TeamAbilityUI;
    Need<DugoutMainButtons> m_ButtonsUI;
    Need<DugoutSubMemberList> m_SubmemberList;
    Need<DugoutCharaDragThumbnail> m_DragThumbnail;
    Need<DugoutActiveSubAbilityUI> m_ActiveSubAbilityUI;

    Scene m_curScene = Scene::NONE;
    Scene m_FieldOrBullpen = Scene::Field;
    bool m_bChangeMode = false;
    Lineup m_team;
    bool m_hasPreview = false;
    Bonus m_storedBonus, m_storedChangeAfterBonus;  // from before the first preview
};

}  // namespace game
