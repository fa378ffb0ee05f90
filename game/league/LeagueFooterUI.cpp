/*
 * Shows the footer with the number of new board entries, and sends a press to a web page or to the
 * member list, depending on the name of the button.
 */
#include "game/league/LeagueFooterUI.h"

#include "game/league/LeagueMainScene.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/CountBadge.h"

namespace game {

COMPONENT(LeagueFooterUI)

void LeagueFooterUI::Show() {
    Owner().SetActive(true);
    CountBadge::Show(m_BadgeCount, League::LeagueData::Top().badgeInfo.BBSBadgeCount(), 9, "9+");
}

void LeagueFooterUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "HelpButton") {
        OpenPage("/guild2/help");
    } else if (obj->Name() == "BBSButton") {
        OpenPage("/guild/board?from=guild2");
    } else if (obj->Name() == "MemberButton") {
        // The scene is looked up among the nodes above, so the footer has to lie below a
        // LeagueMainScene.
        Owner().GetAbove<LeagueMainScene>()->ChangeMainView(
            LeagueMainScene::MAIN_VIEW::MEMBER_LIST);
    }
}

}  // namespace game
