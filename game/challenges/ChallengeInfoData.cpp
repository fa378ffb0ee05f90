/*
 * Keeps the challenges of five kinds as the server tells them and answers the dialog's questions
 * about them. Deserialize replaces the lists, SetCaution takes marks from another reply, and the
 * two receipt updates set claimed challenges to received. The raw and the sorted list of a kind
 * share their objects, so a new status shows in both at once. The order does not follow by itself:
 * after a change of status UpdateAllSortedChallengeInfo has to run.
 */
#include "game/challenges/ChallengeInfoData.h"

#include <algorithm>

#include "engine/data/Date.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"

namespace game {

namespace {

/// As the server calls the kinds, in the order of VIEW.
constexpr std::array<std::string_view, 5> KindNames = {"daily", "weekly", "guild", "event",
                                                       "special"};

ChallengeInfo::ChallengeIncentive ReadIncentive(const JSONElement& element) {
    ChallengeInfo::ChallengeIncentive incentive;
    UtilJSON::GetString(incentive.text, "text", element);
    UtilJSON::GetInt(incentive.itemNum, "count", element);
    UtilJSON::GetString(incentive.imagePath, "imgPath", element);
    UtilJSON::GetBool(incentive.ngTrade, "ngTrade", element);
    return incentive;
}

bool IsDone(const JSONElement& reply) {
    bool result = false;
    UtilJSON::GetBool(result, "result", reply);
    return result;
}

}  // namespace

std::shared_ptr<ChallengeInfo> ChallengeInfo::Deserialize(const JSONElement& element) {
    auto challenge = std::make_shared<ChallengeInfo>();
    UtilJSON::Deserialize(*challenge, element);
    // The same key has two meanings: in the element it is how far the player is, in master how
    // much is needed. 3 here and 10 there mean 3 of 10.
    UtilJSON::GetInt(challenge->nowChallengeCount, "count", element);
    const JSONElement master = element.getElement("master");
    if (!master) return challenge;
    UtilJSON::GetInt(challenge->maxChallengeCount, "count", master);
    UtilJSON::GetString(challenge->title, "title", master);
    UtilJSON::GetString(challenge->description, "description", master);
    if (const JSONElement incentives = master.getElement("incentives")) {
        for (const JSONElement& each : incentives) {
            challenge->incentives.push_back(ReadIncentive(each));
        }
    }
    return challenge;
}

void ChallengeInfoData::Deserialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    m_readAt = Date::Now();
    const JSONElement lists = element.getElement("list");
    for (size_t i = 0; i < KindNames.size(); ++i) {
        Kind& kind = m_kinds[i];
        const bool wasClear = kind.isClear;
        // Starts the kind afresh but keeps hasCaution, which SetCaution fills from another reply.
        kind = {.hasCaution = kind.hasCaution};
        UtilJSON::GetBool(kind.isClear, fmt::format("{}ChallengeClear", KindNames[i]), element);
        const JSONElement list = lists ? lists.getElement(KindNames[i]) : JSONElement();
        if (!list) continue;
        for (const JSONElement& each : list) {
            kind.challenges.push_back(ChallengeInfo::Deserialize(each));
        }
        // The server tells it once, and the player may not have seen it yet.
        kind.isClear |= wasClear && std::ranges::all_of(kind.challenges, [](const auto& each) {
                            return each->IsComplete();
                        });
        // The end of the first challenge counts for the whole kind. Without a readable one
        // TimeLeft gives 00:00 and IsOver stays false.
        if (!kind.challenges.empty()) kind.end = ConvertDateTime(kind.challenges.front()->endAt);
    }
    UpdateAllSortedChallengeInfo();
}

// Group 0 has a waiting reward, 1 is still open, 2 has been received. The sort is stable, so the
// server's order holds within a group: statuses 1, 3, 2, 1 become 2, 1, 1, 3.
void ChallengeInfoData::UpdateAllSortedChallengeInfo() {
    const auto group = [](const std::shared_ptr<ChallengeInfo>& challenge) {
        if (challenge->status == ChallengeInfo::STATUS_CLEAR) return 0;
        return challenge->isAlreadyReceived() ? 2 : 1;
    };
    for (Kind& kind : m_kinds) {
        kind.sorted = kind.challenges;
        std::ranges::stable_sort(kind.sorted, {}, group);
    }
}

void ChallengeInfoData::SetCaution(const JSONElement& element) {
    for (size_t i = 0; i < KindNames.size(); ++i) {
        UtilJSON::GetBool(m_kinds[i].hasCaution, KindNames[i], element);
    }
}

bool ChallengeInfoData::Receive(const List& challenges, int64_t id) {
    const auto found = std::ranges::find(challenges, id, [](const auto& each) { return each->id; });
    if (found == challenges.end()) return false;
    (*found)->status = ChallengeInfo::STATUS_RECEIVED;
    return true;
}

bool ChallengeInfoData::UpdateReceiptStatus(const JSONElement& element) {
    if (!IsDone(element)) return false;
    int64_t id = 0;
    UtilJSON::GetLong(id, "ucid", element);
    // Just the id is read from the reply, so the kinds are searched until one has it. An id found
    // nowhere still gives true: the result tells what the server did.
    for (const VIEW kind : {VIEW::DAILY, VIEW::WEEKLY, VIEW::EVENT, VIEW::GUILD, VIEW::SPECIAL}) {
        if (Receive(m_kinds[static_cast<size_t>(kind)].challenges, id)) break;
    }
    UpdateAllSortedChallengeInfo();
    return true;
}

bool ChallengeInfoData::UpdateMultiReceiptStatus(const JSONElement& element, VIEW kind) {
    if (!IsDone(element)) return false;
    const JSONElement ids = element.getElement("ucid");
    // Ids that are not in this kind are passed over, and a reply without the list marks nothing.
    for (int i = 0; ids && i < ids.getCount(); ++i) {
        Receive(m_kinds[static_cast<size_t>(kind)].challenges, ids.getValueLong(i));
    }
    UpdateAllSortedChallengeInfo();
    return true;
}

const ChallengeInfoData::List& ChallengeInfoData::Sorted(VIEW kind) const {
    return m_kinds[static_cast<size_t>(kind)].sorted;
}

bool ChallengeInfoData::HasCaution(VIEW kind) const {
    return m_kinds[static_cast<size_t>(kind)].hasCaution;
}

bool ChallengeInfoData::IsOnlyAllClearLeft(VIEW kind) const {
    int left = 0;
    bool isSpecial = false;
    for (const auto& challenge : Sorted(kind)) {
        if (challenge->IsComplete()) continue;
        ++left;
        // Holds the answer for the last open challenge, which is the sole one when left is 1. An
        // empty kind gives false.
        isSpecial = challenge->isSpecial();
    }
    return left == 1 && isSpecial;
}

bool ChallengeInfoData::IsShowAllClearEffect(VIEW kind) const {
    return m_kinds[static_cast<size_t>(kind)].isClear;
}

void ChallengeInfoData::ClearAllClearFlag(VIEW kind) {
    m_kinds[static_cast<size_t>(kind)].isClear = false;
}

std::string ChallengeInfoData::TimeLeft(VIEW kind) const {
    const auto& end = m_kinds[static_cast<size_t>(kind)].end;
    return end ? GetEndTime(*end) : "00:00";
}

bool ChallengeInfoData::IsOver(VIEW kind) const {
    constexpr int64_t ClockError = 60;  // the phone's may be ahead of the server's
    const auto& end = m_kinds[static_cast<size_t>(kind)].end;
    // A list that was over when it was read does not count, or RenewList would ask for it again
    // and again. With an end of 1000 and read at 900, this turns true at 1061; read at 1000, it
    // stays false.
    return end && m_readAt < *end && *end + ClockError < Date::Now();
}

std::optional<int64_t> ChallengeInfoData::ConvertDateTime(std::string_view text) {
    constexpr size_t Length = std::string_view("2019-04-01 05:00:00").size();
    if (text.size() < Length) return {};
    // Digits are taken by their place and the separators put in anew, so "2019/04/01 05:00:00"
    // reads the same. What follows the seconds is ignored.
    const auto date = Date::Parse(
        fmt::format("{}-{}-{} {}:{}:{}", text.substr(0, 4), text.substr(5, 2), text.substr(8, 2),
                    text.substr(11, 2), text.substr(14, 2), text.substr(17, 2)));
    return date ? std::optional(date->FromLocal()) : std::nullopt;
}

std::string ChallengeInfoData::GetEndTime(int64_t end) {
    constexpr int64_t Hour = 3600, Day = 24 * Hour;
    const int64_t left = end - Date::Now();
    // Past the end, the divisions below could give negative parts.
    if (left < 0) return "00時間00分";
    const std::string days = left > Day ? fmt::format("{}日 ", left / Day) : "";
    // Seconds are dropped: 7500 of them give 2 hours, and of the 125 minutes 5 are left over.
    return fmt::format("{}{}時間{}分", days, left / Hour % 24, left / 60 % 60);
}

}  // namespace game
