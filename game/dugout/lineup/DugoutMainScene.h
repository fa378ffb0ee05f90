#pragma once

#include "game/app/SingletonComponent.h"
#include "game/dugout/data/TopData.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"

namespace game {

class DugoutHeaderUI;
class DugoutMainButtons;
class DugoutTeamAbilityUI;

/// The team: on the field, in the bullpen, in batting order, with what it can do.
class DugoutMainScene : public SingletonComponent<DugoutMainScene, DugoutPanelOwner> {
public:
    /// What shows in place of the team.
    INNER_ENUM(SubScene, SelectFieldMascotUI = 22, SelectBattingMascotUI, SelectSubCatcher1UI,
               SelectSubCatcher2UI, MemberList = 28)

    void Show() override;
    void ChangeSubScene(SubScene subScene);
    Routine DBRequestTeamAbility();
    /// Its current button opens the dugout afresh.
    static void ShowFooter();

    void SetChangeMode(bool bEnable) override;
    Routine DBRequestChangeChara(Action Failure) override;
    void OnCharaChanged() override;
    Routine FinishChange() override;

    FIELDS_OF(DugoutPanelOwner, m_HeaderUI, m_TeamAbilityUI, m_ButtonsUI)

protected:
    void Initialize() override;
    void ShowTeam(const Chara& cData) override;
    void ShowPanel(Scene scene, Scene former) override;
    void HidePanel(Scene scene) override;

private:
    using Bonus = std::shared_ptr<Dugout::AnniversaryIncentiveBonus>;

    Routine CountAbilities();
    void ChangeSuccess();
    /// The server's answers about a change that wasn't saved don't count any more.
    void DropPreview();

    Need<DugoutHeaderUI> m_HeaderUI;
    Need<DugoutTeamAbilityUI> m_TeamAbilityUI;
    Need<DugoutMainButtons> m_ButtonsUI;

    bool m_hasPreview = false;
    Bonus m_storedBonus, m_storedChangeAfterBonus;  // from before the first preview
};

}  // namespace game
