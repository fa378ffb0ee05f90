/*
 * Lets the player pick the card for one slot of the team, a mascot or a reserve catcher. Show
 * filters the player's cards, and a tap sends the chosen one to the server through Fill, which
 * returns to the main sub-scene and shows the reply. Going back sends nothing.
 */
#include "game/dugout/lineup/TeamSlotPages.h"

#include "game/data/UtilJSON.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(DugoutSelectMascotUI)
COMPONENT(DugoutSelectSubCatcherUI)

Routine TeamSlotPage::Fill(ServerAnswer answer, std::string title) {
    // The routine is suspended here, so the title comes by value: a reference to the caller's
    // temporary would dangle afterwards.
    const JSONElement reply = co_await answer;
    std::string text;
    UtilJSON::GetString(text, "msg", reply);
    // First: that closes all dialogs.
    Dugout2016SceneRoot::I()->ChangeSubScene(Dugout2016SceneRoot::SUBSCENE::MAIN);
    Tell(title, text);
}

void TeamSlotPage::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Dugout2016SceneRoot::I()->ChangeSubScene(Dugout2016SceneRoot::SUBSCENE::MAIN);
}

void DugoutSelectMascotUI::Show(MascotType type) {
    m_TitleLabel->SetText("マスコット設定");
    ShowCards(Members([type](const Dugout::CharaData& card) {
        return type == MascotType::Field ? card.IsMascotGame() : card.IsMascotBatting();
    }));
}

void DugoutSelectMascotUI::OnClickCharaDataList(const Row& row) {
    // The request carries just the card; the mascot type served for the filter in Show.
    StartRoutine(
        Fill(UtilDugout::DBRequestSetFirstMascot(row->GetCharaData()), "マスコットを設定"));
}

void DugoutSelectSubCatcherUI::Show(SubCatcherType type) {
    m_Type = type;
    m_TitleLabel->SetText("控え捕手設定");
    // The player counts from 1, the enum from 0: SC2 is shown as 2, but the request below sends 1.
    m_PositionLabel->SetText(fmt::format("控え捕手{}\n未設定", int(type) + 1));
    ShowCards(Members([](const Dugout::CharaData& card) {
        // Starters, coaches and servants are left out before the test for catching.
        return !card.IsStartMember() && !card.isCoach && !card.isHeadCoach && !card.isServant &&
               !card.isServantOnly && DugoutCharaDataListUI::IsAvailableSubCatcher(card);
    }));
}

void DugoutSelectSubCatcherUI::OnClickCharaDataList(const Row& row) {
    StartRoutine(Fill(UtilDugout::DBRequestSetFirstSubCatcher(int(m_Type), row->GetCharaData()),
                      "控え捕手を設定"));
}

}  // namespace game
