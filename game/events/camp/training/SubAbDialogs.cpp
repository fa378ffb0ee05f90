/*
 * Fills and opens the dialogs for a card whose sub ability slots are full: the announcement of the
 * limit, the list to pick from and the question before forgetting. Each Show with a text writes
 * its labels first and then returns what Open gives. The list answers through OnClickSelect, which
 * closes it with the number of the pressed row.
 */
#include "game/events/camp/training/SubAbDialogs.h"

#include "game/events/camp/data/QuizBattingData.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::SubAbMaxAnnounceDialog)
COMPONENT(QuizBatting::SubAbRemoveDialog)
COMPONENT(QuizBatting::SubAbForgetComfirmDialog)
COMPONENT(QuizBatting::SubAbForgetComplateDialog)

CampDialog::Choice SubAbMaxAnnounceDialog::Show(int most) {
    m_Text->SetText(
        fmt::format("サブアビリティを{}つ習得しているため\n忘れる必要があります", most));
    return Open();
}

// Goes by the rows of the dialog, not by the card's ids, so that spare rows are hidden too. With
// three rows and the ids 7 and 0, only the first row stays.
CampDialog::Choice SubAbRemoveDialog::Show(const CampChara& chara) {
    const SelectCampCharaData& offer = QuizBattingData::Top().selectCampCharaData;
    const Dugout::CharaData& card = *chara.userChara;
    for (size_t slot = 0; slot < m_SubAbList.size(); ++slot) {
        const SubAbContents& row = m_SubAbList[slot];
        const int id = slot < card.SubabilityIds.size() ? card.SubabilityIds[slot] : 0;
        // Set both ways, since a row hidden for one card may be needed for the next.
        row.m_Title->Owner().SetActive(id != 0);
        if (id == 0) continue;
        row.m_Title->SetText(card.SubabilityNames[slot]);
        row.m_Description->SetText(offer.GetSubAbilityText(id));
    }
    return Open();
}

void SubAbRemoveDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    Decide(nNum);
}

CampDialog::Choice SubAbForgetComfirmDialog::Show(const std::string& name) {
    m_Text->SetText(name + "を\n忘れます\nよろしいですか");
    return Open();
}

}  // namespace game::QuizBatting
