/*
 * Reads the event's replies into one shared set of records and keeps the clocks that run between
 * replies. A reply is laid over what is there, though some lists are emptied first and some
 * records replaced whole. The static methods of SugorokuGameData create the records on the first
 * reply, and screens reach them through Top() until ReleaseDataAll drops them.
 */
#include "game/events/boardgame/SugorokuGameData.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/Text.h"
#include "game/data/UtilJSON.h"

namespace game::SugorokuGame {

namespace {

std::string WithLineFeeds(const std::string& text) {
    return Replace(text, "<br>", "\n");
}

/// Records with readers of their own.
template <class Record>
void ReadMember(Record& record, const JSONElement& json, const char* key) {
    if (const JSONElement member = UtilJSON::GetRecord(json, key)) record.Deserialize(member);
}

// Without their keys, reached ends up empty but next keeps its old value.
void ReadIncentives(std::vector<PointIncentive>& reached, NextIncentive& next,
                    const JSONElement& json) {
    reached = UtilJSON::DeserializeMembers<PointIncentive, Incentive>(json, "pointIncentives");
    if (const JSONElement member = json.getElement("nextIncentive")) {
        next = UtilJSON::Deserialize<NextIncentive, Incentive>(member);
    }
}

void ReadSos(std::vector<TopSos>& list, const JSONElement& json) {
    // Without this check a reply that lacks the key would empty the list of calls for help.
    if (!json.getElement("sosList")) return;
    list = UtilJSON::DeserializeMembers<TopSos, TopSosTargetUser>(json, "sosList");
}

}  // namespace

// Pictures and texts

std::string RoulettePanelQuiz::QuestionText() const {
    return WithLineFeeds(question);
}

std::string RoulettePanelQuiz::AnswerText(int number) const {
    const std::string* const answers[] = {&answer1, &answer2, &answer3, &answer4};
    return number >= 1 && number <= 4 ? WithLineFeeds(*answers[number - 1]) : "";
}

// Parts of replies. Lists are those of the reply, also when it has none.

void RoulettePanelEvent::Deserialize(const JSONElement& json) {
    if (!json) return;
    targetList.clear();
    UtilJSON::Deserialize<RoulettePanelEvent, RoulettePanelQuiz, RoulettePanelTargetList, Stadium>(
        *this, json);
    const JSONElement batting = UtilJSON::GetRecord(json, "battingData");
    // Batting wins if a reply has both; with neither, the former game data stays.
    if (const JSONElement game = batting ? batting : UtilJSON::GetRecord(json, "pitchingData")) {
        ingameData = UtilJSON::Deserialize<RouletteIngameData>(game);
    }
}

void RouletteData::Deserialize(const JSONElement& json) {
    UtilJSON::Deserialize(*this, json);
    ReadMember(panelEvent, json, "panelEvent");
    ReadIncentives(pointIncentive, nextIncentive, json);
}

void PresentItem::Deserialize(const JSONElement& json) {
    items.clear();
    UtilJSON::Deserialize<PresentItem, SelectItem>(*this, json);
}

void ExpOrItem::Deserialize(const JSONElement& json) {
    UtilJSON::Deserialize<ExpOrItem, ChooseItem>(*this, json);
    ReadIncentives(pointIncentives, nextIncentive, json);
}

void TopData::Answer::Deserialize(const JSONElement& json) {
    UtilJSON::Deserialize(*this, json);
    ReadIncentives(pointIncentives, nextIncentive, json);
}

void TopStage::Deserialize(const JSONElement& json) {
    panelInfo.clear();
    gotochiInfo.clear();
    UtilJSON::Deserialize<TopStage, TopPanelInfo, TopGotochiInfo>(*this, json);
    // ViewOf divides by this, so it must be at least 1. A view count of 0 from the server becomes
    // 6 for 6 squares, 10 for 40 and 1 for none.
    if (viewCount < 1) viewCount = std::clamp(totalCount, 1, DefaultViewCount);
}

// Takes the player's square from the shared records, whatever stage it is called on: square 11
// with views of 10 is in view 1.
int TopStage::GetNowStage() const {
    return ViewOf(SugorokuGameData::Top().userData.position);
}

void TopResult::Deserialize(const JSONElement& json) {
    UtilJSON::Deserialize(*this, json);
    ReadMember(prevStage, json, "prevStage");
    ReadIncentives(pointIncentive, nextIncentive, json);
    if (const JSONElement slot = UtilJSON::GetRecord(json, "slotIncentive")) {
        slotIncentive = UtilJSON::Deserialize<TopResultSlotIncentive, Incentive>(slot);
    }
}

// Only full minutes count as gone: a rest of 30 read 125 seconds ago gives 28. The result may fall
// below 0, which GoesOn relies on.
int TopSos::RestMinutes() const {
    return rest - static_cast<int>((Date::Now() - getTime) / 60);
}

// The player

void TopUser::Deserialize(const JSONElement& json) {
    UtilJSON::Deserialize<TopUser, TopSosResolve, TopRecover>(*this, json);
    // Each clock restarts only when the reply brings its key; otherwise it runs on. A
    // restRefreshCost of 25 puts the next medal 1500 seconds ahead.
    if (json.ContainsKey("recover")) recover.readAt = Date::Now();
    if (json.ContainsKey("restRefreshCost")) medalDueAt = Date::Now() + 60 * restRefreshCost;
}

// Moves the due time on by whole hours from when it was due, not from now, so that a started hour
// isn't lost. With 3 medals, room for 10 and a due time 130 minutes past, it adds 3 and leaves the
// next one due in 50 minutes.
bool TopUser::RefreshMedals(int most) {
    const int before = cost;
    if (medalDueAt == 0) medalDueAt = Date::Now();  // no reply has said when
    while (cost < most && Date::Now() >= medalDueAt) {
        ++cost;
        restRefreshCost = MedalMinutes;
        medalDueAt += 60 * MedalMinutes;
    }
    return cost > before;
}

// Whole replies

void TopData::ReadUser(const JSONElement& json) {
    UtilJSON::Deserialize(*this, json);
    const JSONElement user = UtilJSON::GetRecord(json, "userData");
    // Returning here keeps deserializeTime matched to the player's record that is still held.
    if (!user) return;
    userData.Deserialize(user);
    deserializeTime = Date::Now();
}

void TopData::Deserialize(const JSONElement& json) {
    if (!json) return;
    ReadUser(json);
    if (const JSONElement member = UtilJSON::GetRecord(json, "stage")) {
        // Reset first so that nothing of another stage lingers; DeserializeRoulette lays its stage
        // over the current one instead.
        stage = {};
        stage.Deserialize(member);
    }
    if (const JSONElement member = json.getElement("footerData")) {
        footerData = UtilJSON::Deserialize<TopFooter>(member);
    }
    ReadMember(result, json, "result");
    ReadSos(sosList, json);
    ReadMember(panelEvent, json, "panelEvent");
    if (const JSONElement member = json.getElement("rankingIncentives")) {
        rankingIncentives.incentives.clear();
        UtilJSON::Deserialize<TopRankingIncentive, Incentive>(rankingIncentives, member);
    }
}

void TopData::DeserializeRoulette(const JSONElement& json) {
    if (!json) return;
    ReadUser(json);
    rouletteData.Deserialize(json);
    ReadMember(stage, json, "stage");
}

void TopData::DeserializeAnswer(const JSONElement& json) {
    if (!json) return;
    ReadUser(json);
    answerData.Deserialize(json);
}

void TopData::DeserializeSOS(const JSONElement& json) {
    ReadSos(sosList, json);
}

void TopData::DeserializeDebugQuiz(const JSONElement& json) {
    const JSONElement quiz = UtilJSON::GetRecord(json.getElement("panelEvent"), "quiz");
    // A reply without a quiz clears the former one, leaving id 0.
    debugQuiz = quiz ? UtilJSON::Deserialize<RoulettePanelQuiz>(quiz) : RoulettePanelQuiz();
}

void RankingData::Deserialize(const JSONElement& json) {
    if (!json) return;
    rankingList.clear();
    UtilJSON::Deserialize<RankingData, Ranking>(*this, json);
}

void SugorokuGameData::DeserializeTopData(const JSONElement& json) {
    // Created once and then updated in place, so references from Top() hold until ReleaseDataAll.
    if (!topData) topData.emplace();
    topData->Deserialize(json);
}

void SugorokuGameData::DeserializeRankingData(const JSONElement& json) {
    if (!rankingData) rankingData.emplace();
    rankingData->Deserialize(json);
}

TopData& SugorokuGameData::Top() {
    if (!topData) throw std::logic_error("the board game was left");
    return *topData;
}

void SugorokuGameData::ReleaseDataAll() {
    topData.reset();
    rankingData.reset();
}

}  // namespace game::SugorokuGame
