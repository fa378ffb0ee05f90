/*
 * Fills both headers with their end times and shows one: the limited mission's while that runs,
 * otherwise the event's.
 */
#include "game/events/battingcenter/EventHeader.h"

namespace game {

COMPONENT(BattingCenterEventHeader)

void BattingCenterEventHeader::Show(const BattingCenter::BattingCenterSelectData& data) {
    const bool isLimit = data.limitMission.isRunning;
    m_NomalHeader->Owner().SetActive(!isLimit);
    m_LimitHeader->Owner().SetActive(isLimit);
    m_NomalHeader->SetText("期間限定 " + data.eventInfo.endTime);
    m_LimitHeader->SetText("Pt2倍開催中! " + data.limitMission.endTime);
}

}  // namespace game
