/*
 * Lists the kinds of training in the box with their time and the amount left. Show hides the list
 * and plays the opening animation, whose end starts the Setup routine; that fills the rows, slides
 * them in and then calls up the tutorial. m_IsAnimation stays set all the while, and the dialog
 * refuses to close until it is cleared.
 */
#include "game/events/camp/training/TrainingListDialog.h"

#include <cmath>

#include "game/events/camp/data/QuizBattingData.h"
#include "game/ui/Screens.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::TrainingListItem)
COMPONENT(QuizBatting::TrainingListDialog)

std::string DurationText(double minutes) {
    // Rounds before splitting into hours and minutes, so that 59.6 becomes 60 and reads 1時間00分
    // instead of 60分. Under an hour the hours are left out: 5 gives 05分.
    const int whole = static_cast<int>(std::lround(minutes));
    const std::string rest = fmt::format("{:02}分", whole % 60);
    return whole >= 60 ? fmt::format("{}時間{}", whole / 60, rest) : rest;
}

void TrainingListItem::Setup(const BoxItem& item) {
    m_Panel->SetSprite(fmt::format("panel_frame_{}", item.type));
    m_TrainingIcon->SetSprite(fmt::format("panel_icon_{}", item.type));
    m_TrainingCategory->SetSprite(fmt::format("panel_category_{}_{}", item.type, item.level));
    m_Title->SetText(item.name);
    m_Time->SetText(DurationText(item.time));
    m_Count->SetText(item.remainingAmount);
}

void TrainingListDialog::Show() {
    m_IsAnimation = true;
    m_List->Owner().SetActive(false);
    SetCloseCallback(nullptr);
    PlayInAnimation([this] { StartRoutine(Setup()); });
}

Routine TrainingListDialog::Setup() {
    m_List->Owner().SetActive(true);
    m_List->Show(QuizBattingData::Top().boxItem.items, &TrainingListItem::Setup);
    co_await m_Rows->SlideIn();
    m_IsAnimation = false;
    Explain(TutorialIds::BRIXA_CAMP_10);
}

void TrainingListDialog::OnClickClose(const Ref<Node>& obj) {
    if (m_IsAnimation) return;
    // Not waited for: the rows leave while the base class closes the dialog.
    m_Rows->SlideOut();
    CampDialog::OnClickClose(obj);
}

}  // namespace game::QuizBatting
