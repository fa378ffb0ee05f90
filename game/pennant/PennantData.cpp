/*
 * Reads the season's top reply into one long-lived record and answers what the screens and the
 * matching request ask of it. Deserialize fills the plain members first, since the calendar is
 * built from the server's time among them, then the race, the news, the lists and the events.
 * Rests arrive as seconds left and are turned into end times by the device's clock, so they run on
 * without further replies. A recovery reply later changes the same record in place.
 */
#include "game/pennant/PennantData.h"

#include <algorithm>

#include "game/app/GameData.h"
#include "game/data/NumberText.h"
#include "game/pennant/PennantDays.h"

namespace game {

namespace {

constexpr int ITEM_ACE_CAN = 13;

// Empty when the key holds no record, which tells "nothing to show" from a result of zero wins.
std::optional<PennantData::Action::PrevIncentive> ReadResult(const JSONElement& action,
                                                             std::string_view key) {
    using Result = PennantData::Action::PrevIncentive;
    const JSONElement element = UtilJSON::GetRecord(action, key);
    if (!element) return {};
    auto result = UtilJSON::Deserialize<Result>(element);
    // The list is read apart from the other fields; without it `incentives` stays unset.
    if (const JSONElement rewards = element.getElement("incentives")) {
        result.incentives = UtilJSON::DeserializeArray<Result::incentive>(rewards);
    }
    return result;
}

}  // namespace

// The race

void Pennant::Initialize() {
    for (StartingPitcher& pitcher : rotation) pitcher.SetResttime();
}

// The pointer leads into `rotation`, so it must not be kept across the next reply, which replaces
// the race.
const Pennant::StartingPitcher* Pennant::NextStarter() const {
    const auto found = std::ranges::find(rotation, true, &StartingPitcher::isSelect);
    return found == rotation.end() ? nullptr : &*found;
}

int Pennant::RisingForce(int wins) const {
    // Wins count from one, the table from zero. With five entries, 3 wins read entry 2 and 8 wins
    // the last one; 0 wins or an empty table give -1 and so 0 per cent.
    const int place = std::min(wins, static_cast<int>(risingForce.size())) - 1;
    return place >= 0 ? risingForce[place] : 0;
}

void Pennant::StartingPitcher::SetResttime() {
    // Turns the span into a fixed end. It counts from the moment of the call, so call it right
    // after `restSec` is set.
    m_RestDateTime = Date::Now() + std::max(restSec, 0);
}

bool Pennant::StartingPitcher::isRest() const {
    // A `restSec` of 0 means he is free whatever the end time says. The last second still counts
    // as rest.
    return restSec != 0 && m_RestDateTime != 0 && Date::Now() <= m_RestDateTime;
}

std::string Pennant::StartingPitcher::RestTime() const {
    if (!isRest()) return "";
    // 45 seconds show as "45", 125 as "02:05" and 3725 as "1:02:05".
    const int64_t left = m_RestDateTime - Date::Now();
    const std::string head = "回復まで\n";
    if (left < 60) return head + fmt::format("{:02}", left);
    const std::string minutes = fmt::format("{:02}:{:02}", left / 60 % 60, left % 60);
    return left < 3600 ? head + minutes : head + fmt::format("{}:{}", left / 3600, minutes);
}

// The reply

void PennantData::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<PennantData, Baseball::Pennant::PennantUserData, CommonData::MenuData,
                          Urls>(*this, elem);
    if (const JSONElement race = elem.getElement("pennant")) {
        pennant = UtilJSON::Deserialize<Pennant, Pennant::StartingPitcher>(race);
        GameData::SetPennantYearByJson(race);
    }
    // The choice doesn't outlive a reply: the kind of match must be picked again after each one.
    m_SelectBattleType = BattleType::NONE;
    GetCallender();

    // Emptied first, so that news from an earlier reply isn't told twice.
    action = {};
    if (const JSONElement news = elem.getElement("action")) {
        UtilJSON::Deserialize<Action>(action, news);
        action.prevWeek = ReadResult(news, "prevWeek");
        action.prevDaily = ReadResult(news, "prevDaily");
    }
    lastWeek = UtilJSON::DeserializeMembers<DialogCalendar>(elem, "lastWeek");
    thisWeek = UtilJSON::DeserializeMembers<DialogCalendar>(elem, "thisWeek");
    historyList = UtilJSON::DeserializeMembers<History>(elem, "historyList");

    constexpr int MOST_IN_FIGURES = 9999;  // of matches left today
    // 9999 matches are still shown as a number; from 10000 on the text takes over.
    pennant.IsText = pennant.ratingCount > MOST_IN_FIGURES;
    pennant.Initialize();
    // It lies beside "pennant" in the reply, not inside it, so it is filled after the race.
    // Clearing it lets IsQVXOpen turn false once the server stops sending it.
    pennant.tournament.reset();
    if (const JSONElement tournament = UtilJSON::GetRecord(elem, "tournament")) {
        using Tournament = Pennant::Tournament;
        pennant.tournament =
            UtilJSON::Deserialize<Tournament, Tournament::Border, Tournament::Header>(tournament);
    }
    eventData.Deserialize(elem.getElement("eventData"));
}

void PennantData::GetCallender() {
    calendar.clear();
    const auto today = Date::Parse(nowDt);
    if (!today) return;
    constexpr int Days = 8;
    // Eight days from Monday to the next Monday: on a Wednesday `past` is 2 and `i` runs from -2
    // to 5.
    const int past = PennantDays::SinceMonday(*today);
    for (int i = -past; i < Days - past; ++i) {
        const Date day = PennantDays::After(*today, i);
        // Days up to today carry their month, later ones only where a new month begins: 4/29,
        // 4/30, 5/1, 2.
        const bool showsMonth = i <= 0 || day.day == 1;
        calendar.push_back({.isFinish = i < 0,
                            .currentDay = i == 0,
                            .date = day.Format(showsMonth ? "M/d" : "d")});
    }
}

std::string PennantData::ReceiveRecoveryJson(const JSONElement& jsonElem) {
    std::string text;
    if (const JSONElement item = jsonElem.getElement("item")) {
        int id = 0, count = 0;
        UtilJSON::GetInt(id, "id", item);
        UtilJSON::GetInt(count, "cnt", item);
        // Both kinds of can update their count, but only the potion adds a line to the text.
        if (id == ITEM_ACE_CAN) portionAceCount = count;
        if (id == GameData::ITEM_POTION_ID) {
            portionCount = count;
            text += "[ffff00]スタミナ\nコスト\n[-]";
        }
    }
    std::string places;
    UtilJSON::GetString(places, "recoveredPitcherIndex", jsonElem);
    // Walks a comma-separated list such as "0,2". Without a further comma `to` is the end of the
    // string, and `from` then steps past it and ends the loop.
    for (size_t from = 0; from <= places.size();) {
        const size_t to = std::min(places.find(',', from), places.size());
        const auto place =
            NumberText::ReadInteger<int>(std::string_view(places).substr(from, to - from));
        from = to + 1;
        // Places count from 0 and are shown from 1. Unreadable or foreign ones are skipped, and
        // the rest of the list still counts.
        if (!place || *place < 0 || *place >= static_cast<int>(pennant.rotation.size())) continue;
        Pennant::StartingPitcher& pitcher = pennant.rotation[*place];
        pitcher.restSec = 0;
        pitcher.SetResttime();
        text += fmt::format("先発{}: [ffff00]{}[-]\n", *place + 1, pitcher.name);
    }
    return text;
}

int PennantData::GetBattleType_ToWeb() const {
    switch (m_SelectBattleType) {
        case BattleType::FREE:
            return 103;
        case BattleType::RATING:
            return 102;
        case BattleType::CHALLENGE:
            return 104;
        default:
            return 0;
    }
}

int PennantData::GetViewStateMiracle_Matching() const {
    if (!eventData.IsMiracleBatting()) return 0;
    return eventData.miracle->IsTobboRash() ? 2 : 1;
}

int PennantData::GetViewStatusMiracleSlot_Matching() const {
    if (!eventData.IsMiracleSlot()) return 0;
    // The zone goes before the rush: with both on, the answer is 3.
    if (eventData.miracleSlot->IsMiracleZone()) return 3;
    return eventData.miracleSlot->IsTobboRash() ? 2 : 1;
}

bool PennantData::IsTobboRash() const {
    // The flag alone isn't enough: a rush stops counting when its event is over.
    return eventData.IsMiracleBatting() && eventData.miracle->IsTobboRash() &&
           !eventData.miracle->IsEventEnd();
}

PennantMedalIncentive PennantMedalIncentive::Deserialize(const JSONElement& jsonElement) {
    return UtilJSON::Deserialize<PennantMedalIncentive, Baseball::Pennant::Incentive>(jsonElement);
}

}  // namespace game
