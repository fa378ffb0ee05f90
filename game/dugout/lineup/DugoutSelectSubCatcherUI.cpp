/*
 * Lists cards that can stand in for the catcher and asks the server to put the tapped one into the
 * chosen slot. Show has to come first, as it keeps the slot for the later tap.
 */
#include "game/dugout/lineup/DugoutSelectSubCatcherUI.h"

#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(DugoutSelectSubCatcherUI)

namespace {

void BackToTeam() {
    Dugout2016SceneRoot::I()->ChangeSubScene(Dugout2016SceneRoot::SUBSCENE::MAIN);
}

}  // namespace

void DugoutSelectSubCatcherUI::Show(SubCatcherType type) {
    m_Type = type;
    m_TitleLabel->SetText("控え捕手設定");
    // Slots count from 0 but are shown from 1: SC2 has the value 1 and reads 控え捕手2. The request
    // below sends the plain value.
    m_PositionLabel->SetText(fmt::format("控え捕手{}\n未設定", int(type) + 1));
    ShowCards(Members([](const Dugout::CharaData& card) {
        // Starters, coaches and support cards are left out even if they could catch.
        return !card.IsStartMember() && !card.isCoach && !card.isHeadCoach && !card.isServant &&
               !card.isServantOnly && DugoutCharaDataListUI::IsAvailableSubCatcher(card);
    }));
}

void DugoutSelectSubCatcherUI::OnClickCharaDataList(const Row& row) {
    UtilDugout::DBRequestSetFirstSubCatcher(int(m_Type), row->GetCharaData(), BackToTeam, nullptr);
}

void DugoutSelectSubCatcherUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    BackToTeam();
}

}  // namespace game
