#pragma once

#include <vector>

#include "game/events/battingcenter/HelpSkillUse.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// The player picks what shall help him. It answers with the kind, or -1.
class BattingCenter_HelpSkillDialog : public UtilUIDialogBase {
public:
    void Show(const HelpSkillUse& skills, CloseCallback closeCallback);
    void DoOpenCallback() override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_arrList)

private:
    std::vector<Ref<Node>> m_arrList;  // a row for each of HelpSkillUse::Shown
    std::vector<bool> m_isUsable;
};

}  // namespace game
