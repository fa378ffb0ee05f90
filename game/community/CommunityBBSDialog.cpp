/*
 * Maps the buttons of the boards menu, and of the caution before it, to what opens next. ActionOf
 * just returns that step; the base class closes the menu first and runs it afterwards. A step that
 * leads back, such as the one from the opinion box, calls Show again.
 */
#include "game/community/CommunityBBSDialog.h"

#include "game/app/Baseball_System.h"
#include "game/app/Debug.h"
#include "game/community/CommunityDateManager.h"
#include "game/community/CommunityMenus.h"
#include "game/community/CommunityUrlList.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"

namespace game {

COMPONENT(CommunityBBSDialog)
COMPONENT(CommunityBBSConfirmDialog)

void CommunityBBSDialog::OnWake() {
    CommunityMenuDialog::OnWake();
    // Stays hidden until SetTeamMark has given it a sprite, so no mark of a wrong team shows.
    m_TeamMark->Owner().SetActive(false);
}

void CommunityBBSDialog::SetTeamMark(int teamId) {
    m_TeamId = teamId;
    m_TeamMark->SetSprite(Baseball_System::Util::GetTeamSpriteName("TeamMark", teamId));
    m_TeamMark->Owner().SetActive(true);
}

void CommunityBBSDialog::SetTeamName(const std::string& teamName) {
    m_TeamName->SetText(teamName);
}

CommunityMenuDialog::Action CommunityBBSDialog::ActionOf(const std::string& button) {
    using Urls = CommunityUrlList;
    // The address is built at the tap from m_TeamId, so SetTeamMark must have run by then; until
    // it has, the id is 0.
    if (button == "TeamButton") return ToPage(Urls::GetTeamBbsUrl(m_TeamId));
    if (button == "TradeButton") return ToTradeBoards();
    if (button == "PennantButton") return ToPage(Urls::PennantBbs);
    if (button == "MemberButton") return [] { Dialog<CommunityRecruitDialog>()->Show(true); };
    if (button == "GreetingButton") return ToPage(Urls::BoardUrl(Urls::Board::GreetingBbs));
    if (button == "QuestionButton") return ToPage(Urls::BoardUrl(Urls::Board::QuestionBbs));
    if (button == "ChatButton") return ToPage(Urls::BoardUrl(Urls::Board::ChatBbs));
    if (button != "OpinionButton") return nullptr;
    // Bound to this dialog, as the answer comes back to it: 0 opens the opinion page, 1 brings
    // this menu back. On other numbers it logs an error and the menu stays closed.
    return Bind(this, [this] {
        Dialog<OpinionBoxConfirmDialog>()->Show(
            Bind(this, &CommunityBBSDialog::OpinionBoxConfirmDialogCallback));
    });
}

void CommunityBBSDialog::OpinionBoxConfirmDialogCallback(int selectNo) {
    switch (selectNo) {
        case 0:
            return OpenPage(CommunityUrlList::OpinionBox);
        case 1:
            return Show(true);
        default:
            Debug::LogError("selectNo={}", selectNo);
    }
}

CommunityMenuDialog::Action CommunityBBSConfirmDialog::ActionOf(const std::string& button) {
    if (button == "label_message_2") return ToPage(CommunityUrlList::HelpCautionPost);
    if (button != "GoToBBSButton") return nullptr;
    // Saved at the tap, before the boards open, so the 30 days count from the confirmation. The
    // help link above returns earlier and leaves the saved date as it was.
    CommunityDateManager::SaveOpenedBbsConfirmDialog();
    return [] { Dialog<CommunityBBSDialog>()->Show(true); };
}

}  // namespace game
