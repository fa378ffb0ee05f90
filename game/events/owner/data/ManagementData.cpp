/*
 * Keeps the event's replies in static records that the screens share. A record is made by the
 * first reply of its kind and filled again by later ones, until all are released together. User
 * and event data can come from two records, of which the office's goes first.
 */
#include "game/events/owner/data/ManagementData.h"

#include "game/data/UtilJSON.h"

namespace game::Management {

namespace {

template <class Record>
Record& Made(std::shared_ptr<Record>& record) {
    // A record that is there is filled again, not replaced, so whoever holds its pointer sees the
    // new values.
    if (!record) record = std::make_shared<Record>();
    return *record;
}

}  // namespace

void TopData::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize<TopData, EventData, CommonData::MenuData>(*this, reply);
    // Not among the FIELDS of TopData, so it is read by hand.
    userEventData.Deserialize(reply.getElement("userEventData"));
}

void ManagementData::DeserializeTopData(const JSONElement& reply) {
    Made(topData).Deserialize(reply);
}

void ManagementData::DeserializeOfficeData(const JSONElement& reply) {
    Made(officeData).Deserialize(reply);
    // Copied out of the record, so that the battle can still ask after the office data was
    // released.
    s_event = ScheduleEvent(officeData->userEventData.scheduleEvent);
}

void ManagementData::DeserializeRecoverData(const JSONElement& reply) {
    Made(officeData).DeserializeRecoverData(reply);
}

void ManagementData::DeserializeCharaListData(const JSONElement& reply) {
    CharaList_().Deserialize(reply);
}

void ManagementData::DeserializeResultCharaListData(const JSONElement& reply) {
    CharaList_().DeserializeResultChara(reply);
}

void ManagementData::DeserializeMatchData(const JSONElement& reply) {
    Made(matchData).Deserialize(reply);
}

void ManagementData::DeserializeGameResultData(const JSONElement& reply) {
    Made(gameResultData).Deserialize(reply);
}

void ManagementData::DeserializeRankingData(const JSONElement& reply) {
    Made(rankingData).Deserialize(reply);
}

void ManagementData::DeserializeAnimationFlagData(const JSONElement& reply) {
    animationFlagData.Deserialize(reply);
}

void ManagementData::DeserializeUserRankingList(const JSONElement& reply) {
    rankingList.Deserialize(reply);
}

// Drops just the pointers held here; a screen with its own keeps its record alive. The animation
// flags, the told day, the user ranking and the played event stay.
void ManagementData::ReleaseDataAll() {
    topData.reset();
    officeData.reset();
    charaListData.reset();
    matchData.reset();
    gameResultData.reset();
    rankingData.reset();
    SortData = {};
}

const UserEventData& ManagementData::UserEventData_() {
    // Static, because a reference to it is returned. A reference into a record ends with that
    // record, so don't keep one across a release.
    static const UserEventData none;
    if (officeData) return officeData->userEventData;
    return topData ? topData->userEventData : none;
}

const EventData& ManagementData::EventData_() {
    static const EventData none;
    if (officeData) return officeData->eventData;
    return topData ? topData->eventData : none;
}

CharaListData& ManagementData::CharaList_() {
    return Made(charaListData);
}

}  // namespace game::Management
