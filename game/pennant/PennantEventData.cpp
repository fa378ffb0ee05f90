/*
 * Reads the events that run on top of the season and works out their state: running, over, or over
 * with a notice still due. The home-run event and the slot share the schedule rules of
 * PennantEvent. Each reads its fields and schedule first and derives the finish text last. The
 * slot also compares modes begun and ended with those now on, and leaves the gauge's earlier value
 * in PennantData's statics, where it outlives the event record.
 */
#include "game/pennant/PennantEventData.h"

#include <algorithm>
#include <limits>

#include "game/pennant/PennantData.h"

namespace game {

bool PennantEvent::IsOver(bool hasParameters) const {
    // One sign is enough: the player has still to be told, the parameters are missing, or the end
    // is reached.
    return endDialog >= 1 || !hasParameters || schedules.endAt <= Date::Now();
}

bool PennantEvent::IsOverNotice(bool hasParameters) const {
    // With an end at 1000 and a notice end at 2000, this holds at 1500 but no longer at 2000.
    return IsOver(hasParameters) && schedules.noticeEndAt > Date::Now();
}

void PennantEvent::SetFinishTime() {
    const Date end = Date::Local(schedules.endAt);
    strFinishTime = fmt::format("{}/{} {}:{}まで", end.month, end.day, end.hour, end.minute);
}

void PennantEventData::Deserialize(const JSONElement& elem) {
    // Without event data even the slot stays as it was; the reset below is not reached.
    if (!elem) return;
    UtilJSON::Deserialize<PennantEventData>(*this, elem);
    if (const JSONElement world = UtilJSON::GetRecord(elem, "challengeWorld")) {
        challengeWorld = EventWorld(world);
    }
    if (const JSONElement batting = UtilJSON::GetRecord(elem, "miracle")) {
        miracle = EventMiracleBatting();
        miracle->Deserialize(batting);
    }
    // Unlike the two above, the slot is dropped when the reply lacks it, so IsMiracleSlot follows
    // the latest event data.
    miracleSlot.reset();
    if (const JSONElement slot = elem.getElement("miracleSlot"); slot.isObject()) {
        miracleSlot = EventMiracleSlot();
        miracleSlot->Deserialize(slot);
    }
}

bool PennantEventData::IsEventRunning() const {
    return (IsMiracleBatting() && !miracle->IsEventEnd()) ||
           (IsMiracleSlot() && !miracleSlot->IsEventEnd());
}

// The mascot's home-run event

void PennantEventData::EventMiracleBatting::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<EventMiracleBatting, Schedules>(*this, elem);
    // Unset parameters mean that the event is over, so they must not be left from an earlier read.
    parameters.reset();
    if (const JSONElement values = UtilJSON::GetRecord(elem, "parameters")) {
        parameters = UtilJSON::Deserialize<Parameters>(values);
    }
    nextIncentives =
        UtilJSON::DeserializeMembers<Baseball::Pennant::Incentive>(elem, "nextIncentives");
    SetFinishTime();
}

std::string PennantEventData::EventMiracleBatting::strIncentiveName() const {
    return nextIncentives.empty() ? "すべて獲得しました" : nextIncentives.front().text;
}

bool PennantEventData::EventMiracleBatting::IsRemainRushTime() const {
    return Values().feverEndAt > Date::Now();
}

std::string PennantEventData::EventMiracleBatting::GetRashEndAt() const {
    // Never below zero, and minutes don't roll over into hours: 3700 seconds give "61分40秒".
    const int64_t seconds = std::max<int64_t>(0, Values().feverEndAt - Date::Now());
    return fmt::format("{:02}分{:02}秒", seconds / 60, seconds % 60);
}

// The slot event

void PennantEventData::EventMiracleSlot::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<EventMiracleSlot, Schedules>(*this, elem);
    UtilJSON::GetInt(PennantData::incentiveEventType, "incentiveEventType", elem);

    parameters = {};
    if (const JSONElement values = UtilJSON::GetRecord(elem, "parameters")) {
        UtilJSON::Deserialize<Parameters>(parameters, values);
        // A reply that names the reels but brings none gets three zeros, so an empty list is left
        // only where they weren't sent.
        if (values.ContainsKey("reels") && parameters.reels.empty()) parameters.reels = {0, 0, 0};
    }
    if (const JSONElement step = UtilJSON::GetRecord(elem, "nextMedalIncentive")) {
        nextMedalIncentive = UtilJSON::Deserialize<MedalIncentives, MiracleSlot::Incentive>(step);
    }
    if (const JSONElement boxes = UtilJSON::GetRecord(elem, "lotteryInfo")) {
        lotteryInfo.emplace().Deserialize(boxes);
    }

    enum Mode { Rush = 1, Bonus = 2 };
    // An opening effect needs both the signal and the mode itself still on; a signal for a mode
    // that is off shows nothing.
    IsTobboRashEffect = parameters.modeAnimation == Rush && IsTobboRash();
    IsBonusModeEffect = parameters.modeAnimation == Bonus && IsMiracleZone();
    if (parameters.gainedSymbolBonusPoint > 0) {
        // Goes back to the gauge before the gain: 70 now with 20 gained gives 50. Without a gain
        // the value stored earlier stays.
        PennantData::m_befoureGauge = nCurrentGauge() - parameters.gainedSymbolBonusPoint;
    }
    // Must follow the step above, which it overrules: the gauge now belongs to another mode, so
    // the old value can't be compared with it. The closing effect is left out if the same kind of
    // mode is on again.
    if (parameters.beforeMode != 0) {
        enum Before { AfterRush = 2, AfterBonus = 3 };
        PennantData::m_befoureGauge = -1;
        parameters.gainedSymbolBonusPoint = 0;
        IsFinishTobboRash = parameters.beforeMode == AfterRush && !IsTobboRash();
        isFinishBonusMode = parameters.beforeMode == AfterBonus && !IsMiracleZone();
    }
    SetFinishTime();
}

int PennantEventData::EventMiracleSlot::nMedalNum() const {
    // Limited before the cast, as the 64-bit count may not fit an int.
    return static_cast<int>(
        std::min<int64_t>(parameters.currentPoint, std::numeric_limits<int>::max()));
}

int PennantEventData::EventMiracleSlot::nViewMedalNum() const {
    return std::min(LIMIT_VIEW_MEDAL, nMedalNum());
}

int PennantEventData::EventMiracleSlot::nViewMedalNum_Before() const {
    // The gain is taken off before the limit: 10000005 medals with 10 gained show 9999995, not
    // 9999989.
    return std::min(LIMIT_VIEW_MEDAL, nMedalNum() - parameters.gainedPoint);
}

int PennantEventData::EventMiracleSlot::nCurrentGauge() const {
    // Each mode has its own gauge. The zone is asked first, so it wins if a rush is on too.
    if (IsMiracleZone()) return parameters.bonusPoint;
    return IsTobboRash() ? parameters.rushPoint : parameters.feverPoint;
}

std::optional<MiracleSlot::Incentive> PennantEventData::EventMiracleSlot::GetNextStepIncentive()
    const {
    if (!nextMedalIncentive || nextMedalIncentive->incentives.empty()) return {};
    return nextMedalIncentive->incentives.front();
}

}  // namespace game
