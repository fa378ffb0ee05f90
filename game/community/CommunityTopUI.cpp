/*
 * Runs the community's top menu. Setup turns one reply into visible buttons and badges, and passes
 * the club and the right to join leagues on to the boards and recruit dialogs. OnClickMisc goes
 * from a button's node name to a dialog, a web page or a scene. Setup has to come before clicks,
 * because it stores the level that the league button hands to MoveToLeagueTop.
 */
#include "game/community/CommunityTopUI.h"

#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/community/CommunityBBSDialog.h"
#include "game/community/CommunityDateManager.h"
#include "game/community/CommunityMenus.h"
#include "game/community/CommunityUrlList.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "toolkit/RowList.h"

namespace game {

COMPONENT(CommunityTopUI)

void CommunityTopUI::Setup(const CommunityTopData& data) {
    m_level = data.user.lv;
    // With LeagueLevel at 10, level 9 gives false and level 10 true. The tutorial, the league
    // button and the league search in the recruit dialog share this answer, so they can't
    // disagree.
    const bool mayJoin = m_level >= LeagueLevel;
    if (mayJoin) UtilTutorial::ShowTutorial(TutorialIds::LEAGUE_TOP);
    ShowEnabled(*m_LeagueButton, mayJoin);
    SetupBadgeCount(*m_NotificationBadgeCount, data.communityData.notificationCount);
    SetupBadgeCount(*m_MessageBadgeCount, data.communityData.messageCount);
    m_LeagueBadgeCount->SetActive(data.badgeData.IsBadge());
    const auto boards = Dialog<CommunityBBSDialog>();
    boards->SetTeamMark(data.user.team);
    boards->SetTeamName(data.communityData.teamBoardName);
    Dialog<CommunityRecruitDialog>()->SetSearchLeagueButtonEnable(mayJoin);
    m_PPVButton->SetActive(data.enablePPV);
    m_PPVBadge->SetActive(data.playingPPV);
    m_PlayersDictionaryButton->SetActive(data.enableBook);
    m_PlayersDictionaryBadge->SetActive(data.registerBook);
    m_FameButton->SetActive(data.enableFame);
    m_FameBadge->SetActive(data.updateFame);
}

void CommunityTopUI::SetupBadgeCount(const Label& countLabel, int count) {
    // The badge is the label's parent node, so hiding it hides the number too. At 0 or below the
    // old text stays, unseen.
    const Ref<Node> badge = countLabel.Owner().Parent();
    badge->SetActive(count > 0);
    if (count > 0) SetText(*badge, countLabel.Owner().Name(), std::to_string(count));
}

void CommunityTopUI::OnClickMisc(const Ref<Node>& obj) {
    // The node names are the keys, so a renamed button loses its action; a name without a branch
    // makes the sound and nothing else.
    const std::string& name = obj->Name();
    GuiSoundHelper::PlayOKSound();
    if (name == "LeagueButton") {
        UtilSystem::MoveToLeagueTop(m_level);
    } else if (name == "TradeButton") {
        Dialog<CommunityTradeDialog>()->Show(true);
    } else if (name == "FriendButton") {
        Dialog<CommunityFriendDialog>()->Show(true);
    } else if (name == "BBSButton") {
        // On true the boards open at once, on false the confirm dialog comes first.
        if (CommunityDateManager::IsDue30DaysOpenedBbsConfirmDialog()) {
            Dialog<CommunityBBSDialog>()->Show(true);
        } else {
            Dialog<CommunityBBSConfirmDialog>()->Show(true);
        }
    } else if (name == "NotificationButton") {
        OpenPage(CommunityUrlList::Notifications);
    } else if (name == "MessageButton") {
        OpenPage(CommunityUrlList::Message);
    } else if (name == "PlayersDictionaryButton") {
        OpenScene(SceneType::PLAYERS_DICTIONARY);
    } else if (name == "QVX_TournamentFameButton") {
        OpenScene(SceneType::QVX_HALL_OF_FAME);
    } else if (name == "PublicViewingButton") {
        GUIOverlayManager::I()->ShowPublicViewingTop();
    }
}

}  // namespace game
