#pragma once

#include <functional>
#include <string>

#include "game/pennant/PennantData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

/// How the last week or day of the race has ended, and what it has brought.
class UI_PennantIncentiveDialog : public UtilUIDialogBase {
public:
    /// Calls back at once when there is no such result.
    void Show(const PennantData& cParam, bool weekly, std::function<void(int)> onCallback);
    /// The place among all players of the highest class.
    void ShowBrixaClassDialog(int ranking, std::function<void(int)> onCallback);
    void ClickCloseBotton();

    void OnClickClose(const Ref<Node>&) override { ClickCloseBotton(); }

    FIELDS_OF(UtilUIDialogBase, m_Title, m_Result, m_MainLabelTop, m_ClassLogo, m_WinLose,
              m_Incentives, m_BrixaClass, m_RankLabel)

    // Rules

    static std::string WeekText(const std::string& nowDt);  // "4/1〜4/7": the last whole week
    static std::string DayText(const std::string& nowDt);   // yesterday
    static int WeekClass(const PennantData& data);
    static int DayClass(const PennantData& data);  // -1: unknown

private:
    void Open(std::function<void(int)> onCallback);

    Need<Label> m_Title;
    Need<Node> m_Result;
    Need<Label> m_MainLabelTop;
    Need<SpriteView> m_ClassLogo;
    Need<Label> m_WinLose;
    Need<RowList> m_Incentives;
    Need<Node> m_BrixaClass;
    Need<Label> m_RankLabel;
};

}  // namespace game
