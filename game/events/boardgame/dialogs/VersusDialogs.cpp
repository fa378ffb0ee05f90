/*
 * Leads the player from a challenge to a practice match and tells how it ended. The start and
 * result dialogs return an answer to a routine. The two between them return nothing: the list
 * opens the confirmation for the chosen row, and its yes button opens the match page with the user
 * id kept from Show.
 */
#include "game/events/boardgame/dialogs/VersusDialogs.h"

#include "game/app/UtilSystem.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::VersusStartDialog)
COMPONENT(SugorokuGame::TargetListItem)
COMPONENT(SugorokuGame::VersusSelectTargetDialog)
COMPONENT(SugorokuGame::VersusComfirmDialog)
COMPONENT(SugorokuGame::VersusResultDialog)

}  // namespace game

namespace game::SugorokuGame {

Answer<int> VersusStartDialog::Show(int id) {
    ShowSquare(id);
    // The last digit of the id is the class, so an id of 23 would read as Class 3.
    m_Text->SetText(fmt::format("Class {}の球団からの挑戦状です!", id % 10));
    return Open();
}

void TargetListItem::Init(const RoulettePanelTargetList& target) {
    const auto count = [](int number, const char* unit) {
        // A count of 0 is shown as dashes, so 3 wins and no defeat read "3勝---敗".
        return number == 0 ? fmt::format("---{}", unit) : fmt::format("{}{}", number, unit);
    };
    m_Rank->SetText(target.ranking == 0 ? "--位" : fmt::format("{}位", target.ranking));
    m_UserName->SetText(target.name);
    m_Data->SetText("練習試合戦績：" + count(target.win, "勝") + count(target.lose, "敗"));
    ShowRowPicture(m_Icon, target.GetThumbnailUrl());
    ShowRowPicture(m_BG, target.GetBGUrl());
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, target.team);
}

void VersusSelectTargetDialog::Show(const std::vector<RoulettePanelTargetList>& targets) {
    // Kept because a press brings only the row's index. It must have the order of the rows shown.
    m_TargetList = targets;
    m_List->Show(targets, &TargetListItem::Init);
    Open();
}

void VersusSelectTargetDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // An index outside the kept list throws here instead of opening a wrong opponent.
    Dialog<VersusComfirmDialog>()->Show(m_TargetList.at(nNum));
}

void VersusComfirmDialog::Show(const RoulettePanelTargetList& target) {
    m_userId = target.userId;
    m_Text->SetText(target.name + "と試合を行いますか");
    Open();
}

void VersusComfirmDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "NoButton") {
        GuiSoundHelper::PlayNoSound();
        CloseWith(NO);
    } else if (obj->Name() == "YesButton") {
        GuiSoundHelper::PlayOKSound();
        // Yes doesn't close the dialog. Its buttons go off so that a second press can't ask for
        // the page again.
        SetButtonEnable(false);
        OpenPage(fmt::format("/eventsugoroku/battle?targetUserId={}", m_userId));
    }
}

Answer<int> VersusResultDialog::Show(const TopResult& result) {
    ShowOutcome(result.isSuccess, "win", "lose");
    const bool hasTickets = result.addTicketCount > 0;
    m_Item->Owner().SetActive(hasTickets);
    if (hasTickets) ShowRowPicture(m_Item, result.GetOmikujiImageUrl());
    std::string text = fmt::format("{}人のファン", result.addPoint);
    // With 50 fans and 2 tickets the text has two lines, the second for the tickets. Without
    // tickets it ends after the fans.
    text +=
        hasTickets ? fmt::format("と\nおみくじ券x{}を獲得！", result.addTicketCount) : "を獲得！";
    ShowText(text);
    return Open(Say(result.voice));
}

}  // namespace game::SugorokuGame
