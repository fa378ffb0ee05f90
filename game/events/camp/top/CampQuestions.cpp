/*
 * Asks before miles are spent on new trainings; the price is read from the event data each time,
 * so the text shows the current one.
 */
#include "game/events/camp/top/CampQuestions.h"

#include "game/events/camp/data/QuizBattingData.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::CampRefleshConfirmDialog)
COMPONENT(QuizBatting::CollectiveReceiptDialog)

CampDialog::Choice CampRefleshConfirmDialog::Show() {
    m_Text->SetText(fmt::format("{}BRIXAマイルを使用して\n強化内容を更新します",
                                QuizBattingData::Top().requiredReplaceMile));
    return Open();
}

}  // namespace game::QuizBatting
