/*
 * Lists the calls for help, takes the player to a match for one of them, and shows how such calls
 * ended. SOSSelectDialog keeps a copy of the list behind its rows, finds the clicked call in it,
 * closes and leaves the request to Help. If that fails, the list comes back; otherwise the page of
 * the match opens.
 */
#include "game/events/boardgame/dialogs/SosDialogs.h"

#include <algorithm>

#include "game/events/boardgame/SceneRoot.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::SOSListItem)
COMPONENT(SugorokuGame::SOSSelectDialog)
COMPONENT(SugorokuGame::SOSResolveDialog)
COMPONENT(SugorokuGame::SOSResultDialog)

}  // namespace game

namespace game::SugorokuGame {

void SOSListItem::Init(const TopSos& sos) {
    constexpr int soon = 5, friendDivision = 2, otherDivision = 3;
    const int minutes = sos.RestMinutes();
    Owner().SetActive(sos.GoesOn());
    // 4 minutes read as almost over, 5 are still given as a number.
    m_RemainingTime->SetText(minutes < soon ? "残りわずか" : fmt::format("残り{}分", minutes));
    // Division 2 gets the friend badge, 3 none, and the rest the member badge.
    m_Relation->Owner().SetActive(sos.division != otherDivision);
    m_Relation->SetSprite(sos.division == friendDivision ? "friend" : "member");
    m_Title->SetText(sos.fromUserName + "さんからのSOS");
    m_UserName->SetText(fmt::format("{} {}", sos.targetUser.name, sos.targetUser.level));
    m_PanelIcon->SetSprite(fmt::format("class{}", sos.classId));
    ShowRowPicture(m_Icon, sos.targetUser.GetItemURL());
}

void SOSSelectDialog::Show(const std::vector<TopSos>& list) {
    ShowTexture(m_Title, "header");
    // Set before the rows are made, as a click later looks up its record here by index.
    m_shown = list;
    // One open call among three keeps all three records; with no open one, the list is emptied and
    // the title hides.
    if (std::ranges::none_of(m_shown, &TopSos::GoesOn)) m_shown.clear();
    m_Title->Owner().SetActive(!m_shown.empty());
    m_List->Show(m_shown, &SOSListItem::Init);
    Open();
}

void SOSSelectDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "HelpButton") return;
    GuiSoundHelper::PlayOKSound();
    const TopSos& sos = m_shown.at(m_List->RecordOf(*obj));
    CloseWith(NONE);
    // Runs on the scene, since this dialog has just been closed. Help takes the ids by value,
    // because its way back through Show replaces m_shown and with it the record that `sos` refers
    // to.
    SceneRoot::I()->StartRoutine(Help(sos.sosId, sos.targetUser.id));
}

Routine SOSSelectDialog::Help(int sosId, int64_t userId) {
    // Reads the list anew from the game data instead of using the copy in m_shown.
    const auto showAgain = [this] { Show(SugorokuGameData::Top().sosList); };
    co_await SugorokuGameUtil::DBRequsetRevenge(sosId).OrElse(showAgain);
    OpenPage(fmt::format("eventsugoroku/battle?isRevenge=1&targetUserId={}", userId));
}

Answer<int> SOSResolveDialog::Show(const TopSosResolve& resolve) {
    std::string text = resolve.resolveUserName + "さん";
    // The count includes the one who is named: 3 gives the name and 2 others, 1 the name alone.
    if (resolve.resolveCount > 1) text += fmt::format("他{}人", resolve.resolveCount - 1);
    m_ResolveUserText->SetText(text + "が\nリベンジに成功");
    m_ItemGetText->SetText(fmt::format("おみくじ券x{}を獲得！", resolve.addTicketCount));
    ShowRowPicture(m_Item, resolve.GetOmikujiImageUrl());
    return Open();
}

void SOSResultDialog::Show(const TopResult& result) {
    ShowOutcome(result.isSuccess, "win", "lose");
    m_SuccessItemText->SetText(fmt::format("おみくじ券x{}を獲得！", result.addTicketCount));
    ShowRowPicture(m_Item, result.GetOmikujiImageUrl());
    Open();
}

}  // namespace game::SugorokuGame
