/*
 * Plays the header's opening clip and starts the text with the event's end date, 3 seconds delayed
 * and 13 long.
 */
#include "game/events/camp/top/HeaderUI.h"

#include "game/events/camp/data/QuizBattingData.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::HeaderUI)

void HeaderUI::Show() {
    constexpr float delay = 3, seconds = 13;
    Owner().SetActive(true);
    PlayAnimationByEndName("HeaderUI_In", nullptr);
    m_HeaderInfo->Show(QuizBattingData::Top().endDate, delay, seconds);
}

}  // namespace game::QuizBatting
