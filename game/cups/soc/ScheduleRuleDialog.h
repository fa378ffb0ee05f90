#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"

namespace game {

/// The rules of a day of the cup.
class ScheduleRuleDialog : public UtilUIDialogBase {
public:
    void Show(const std::string& date, const std::string& title, std::vector<std::string> mainRules,
              const std::vector<std::string>& subRules);
    void OnClickClose(const Ref<Node>& obj) override;

    /// A first rule that is too long for its line goes on in the second, if that is empty.
    static void SplitLongRule(std::vector<std::string>& mainRules);

    FIELDS_OF(UtilUIDialogBase, m_Date, m_Title, m_MainRules, m_SubRules)

private:
    Need<Label> m_Date, m_Title;
    std::vector<Ref<Label>> m_MainRules, m_SubRules;
};

}  // namespace game
