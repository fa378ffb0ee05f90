/*
 * Shows the three parameters a training can raise, each with its present and its coming value, and
 * answers with the chosen one. Show fills the buttons Select1 to Select3 and the number of
 * trainings left; a click stores its number, or NONE when closing, and plays the closing
 * animation. The grade and SP dialogs add nothing to the shared class.
 */
#include "game/events/battingcenter/BattingCenter_RAParameterDialog.h"

#include "game/cards/data/MemberParam.h"
#include "game/resources/GuiSoundHelper.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

COMPONENT(BattingCenter_RAGradeDialog)
COMPONENT(BattingCenter_RASPDialog)

void BattingCenter_RAParameterDialog::Show(const Member::Parameter& card,
                                           const BattingCenter::RA_TraingList::ListData& entry,
                                           CloseCallback closeCallback) {
    struct Row {
        const char *pitcher, *pitcherSprite, *batter, *batterSprite;
        int now, then;
    };
    // The same parameter has another name and sprite for each role: Parameter1 reads 速球強化 for a
    // pitcher and 打力強化 for a batter. The numbers are the same either way.
    const Row rows[] = {
        {"速球強化", "fast", "打力強化", "hit", card.Parameter1, entry.param1},
        {"制球強化", "control", "守備力強化", "defense", card.Parameter2, entry.param2},
        {"変化強化", "change", "走力強化", "run", card.Parameter3, entry.param3}};
    const bool isPitcher = MemberParam::PitcherPos(card.MainPos);
    for (int i = 0; i < 3; ++i) {
        const Row& row = rows[i];
        // Nodes count from 1 and rows from 0, so row 0 fills Select1.
        const Ref<Node> button = Owner().FindDeep(fmt::format("Select{}", i + 1));
        const std::string sprite = isPitcher ? row.pitcherSprite : row.batterSprite;
        button->Get<SpriteView>()->SetSprite("th_" + sprite);
        button->Find("Icon")->Get<SpriteView>()->SetSprite("st_" + sprite);
        SetText(*button, "Label", isPitcher ? row.pitcher : row.batter);
        SetText(*button, "Value", fmt::format("{} → [ffea00]{}[-]", row.now, row.then));
    }
    // With maxLevel 5 and currentLevel 3 it says that 2 trainings are left.
    SetText(Owner(), "Text",
            fmt::format("残り[ff4400]{}[-]回強化できます", entry.maxLevel - entry.currentLevel));
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void BattingCenter_RAParameterDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    m_nSelectNo = nNum;
    PlayOutAnimation(nullptr);
}

void BattingCenter_RAParameterDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
