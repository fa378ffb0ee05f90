#pragma once

#include "game/cards/data/Member.h"
#include "game/events/battingcenter/RA_PlayerData.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// Base of trainings in which the player picks the parameter that grows: 1 to 3, or -1.
class BattingCenter_RAParameterDialog : public UtilUIDialogBase {
public:
    void Show(const Member::Parameter& card, const BattingCenter::RA_TraingList::ListData& entry,
              CloseCallback closeCallback);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;
};

class BattingCenter_RAGradeDialog : public BattingCenter_RAParameterDialog {};
class BattingCenter_RASPDialog : public BattingCenter_RAParameterDialog {};

}  // namespace game
