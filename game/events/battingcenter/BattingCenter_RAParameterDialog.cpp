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
        const char *pitcher, *pitcherIcon, *batter, *batterIcon;
        int now, then;
    };
    const Row rows[] = {
        {"速球強化", "st_fast", "打力強化", "st_hit", card.Parameter1, entry.param1},
        {"制球強化", "st_control", "守備力強化", "st_defense", card.Parameter2, entry.param2},
        {"変化強化", "st_change", "走力強化", "st_run", card.Parameter3, entry.param3}};
    const bool isPitcher = MemberParam::PitcherPos(card.MainPos);
    for (int i = 0; i < 3; ++i) {
        const Row& row = rows[i];
        const Ref<Node> button = Owner().FindDeep(fmt::format("Select{}", i + 1));
        button->Find("Icon")->Get<SpriteView>()->SetSprite(isPitcher ? row.pitcherIcon
                                                                     : row.batterIcon);
        SetText(*button, "Label", isPitcher ? row.pitcher : row.batter);
        SetText(*button, "Value", fmt::format("{} → [d9580f]{}[-]", row.now, row.then));
    }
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
