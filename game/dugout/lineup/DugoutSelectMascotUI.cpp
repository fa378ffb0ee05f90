/*
 * Lists the team's mascots of one kind and asks the server to put the tapped one first. Both a
 * finished request and the back button lead to the main screen of the dugout.
 */
#include "game/dugout/lineup/DugoutSelectMascotUI.h"

#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(DugoutSelectMascotUI)

namespace {

void BackToTeam() {
    Dugout2016SceneRoot::I()->ChangeSubScene(Dugout2016SceneRoot::SUBSCENE::MAIN);
}

}  // namespace

void DugoutSelectMascotUI::Show(MascotType type) {
    m_TitleLabel->SetText("マスコット設定");
    ShowCards(Members([type](const Dugout::CharaData& card) {
        return type == MascotType::Field ? card.IsMascotGame() : card.IsMascotBatting();
    }));
}

void DugoutSelectMascotUI::OnClickCharaDataList(const Row& row) {
    // The way back is handed over as a callback, so the page stays up while the request is on its
    // way.
    UtilDugout::DBRequestSetFirstMascot(row->GetCharaData(), BackToTeam, nullptr);
}

void DugoutSelectMascotUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    BackToTeam();
}

}  // namespace game
