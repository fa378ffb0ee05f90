/*
 * Reads the JSON replies for the top of the event into TopData and answers questions about its
 * worlds. A full reply goes through Deserialize, which runs Update and then replaces the batters
 * and rounds; Update alone leaves those lists as they are. Between replies the energy counts on by
 * the clock, from the due time that Update sets through InitRefreshTime. The queries read
 * m_lstRounds, where a point of -1 marks a world not played yet.
 */
#include "game/events/slugger/YakyuBanTopData.h"

#include <algorithm>

#include "engine/data/Date.h"
#include "game/data/UtilCommonString.h"
#include "game/data/UtilJSON.h"

namespace game {

namespace YakyuBan {

// Energy

void SluggerEnergy::InitRefreshTime() {
    m_nextRefreshTime = Date::Now() + refreshEnergySec;
}

void SluggerEnergy::RefreshEnergy() {
    CheckRefresh();
    const int64_t left = m_nextRefreshTime - Date::Now();
    m_refreshText =
        left > 0 ? fmt::format("次の回復まで [d0b84a]{:02}:{:02}[-]", left / 60 % 60, left % 60)
                 : "次の回復まで [d0b84a] --:--[-]";
}

// Catches up on a long pause, since AddEnergy moves the due time on by one interval. If a point
// was due 100 seconds ago and the interval is 60, two points are added and the next is due in 20
// seconds.
void SluggerEnergy::CheckRefresh() {
    while (m_nextRefreshTime <= Date::Now() && !IsFull()) AddEnergy();
}

void SluggerEnergy::AddEnergy() {
    if (IsFull()) return;
    ++energy;
    if (IsFull()) return;
    refreshEnergySec = maxRefreshEnergySec;
    m_nextRefreshTime += refreshEnergySec;
}

// Replies

std::string SluggerPitcher::TeamName() const {
    return fmt::format("{} {}", UtilCommonString::GetPrefName(prefectureId), name);
}

SelectBattleData SelectBattleData::Deserialize(const JSONElement& json) {
    SelectBattleData data;
    data.pitchers = UtilJSON::DeserializeMembers<SluggerPitcher>(json, "pitchers");
    if (const JSONElement round = UtilJSON::GetRecord(json, "round")) {
        data.round = std::make_shared<SluggerRound>(UtilJSON::Deserialize<SluggerRound>(round));
    }
    return data;
}

void TopData::Deserialize(const JSONElement& json) {
    Update(json);
    m_lstBatters = UtilJSON::DeserializeMembers<SluggerBatter>(json, "batters");
    m_lstRounds = UtilJSON::DeserializeMembers<SluggerRound>(json, "rounds");
    for (auto& reward :
         UtilJSON::DeserializeMembers<CommonData::IncentiveData>(json, "incentives")) {
        // Appended, so rewards from an earlier reply that still wait to be shown are kept.
        m_lstRankingIncentives.push_back(std::move(reward));
    }
    // Update leaves m_Energy alone when the reply has none, so old values would survive here.
    if (!UtilJSON::GetRecord(json, "energy")) m_Energy = {};
}

void TopData::Update(const JSONElement& json) {
    UtilJSON::Deserialize(*this, json);
    if (const JSONElement user = UtilJSON::GetRecord(json, "user")) {
        userData = {};
        userData.Deserialize(user);
    }
    if (const JSONElement items = json.getElement("items")) {
        itemData = UtilJSON::Deserialize<CommonData::Item>(items);
    }
    if (const JSONElement energy = UtilJSON::GetRecord(json, "energy")) {
        UtilJSON::Deserialize(m_Energy, energy);
        m_Energy.InitRefreshTime();
    }
}

// Worlds

std::vector<SluggerRound> TopData::GetBest3() const {
    std::vector<SluggerRound> best = m_lstRounds;
    // Stable, so worlds with equal points keep the order of m_lstRounds and their ranks don't
    // change places.
    std::ranges::stable_sort(best, std::greater(), &SluggerRound::point);
    if (best.size() > BestCount) best.resize(BestCount);
    return best;
}

int TopData::CurrentBest3Ponit() const {
    int sum = 0;
    // An unplayed world counts as 0: points of 500, 300 and -1 give 800.
    for (const SluggerRound& each : GetBest3()) sum += std::max(each.point, 0);
    return sum;
}

int TopData::GetRank(int world) const {
    const auto best = GetBest3();
    const auto found = std::ranges::find(best, world, &SluggerRound::worldId);
    if (found == best.end() || found->point == -1) return 0;
    return static_cast<int>(found - best.begin()) + 1;
}

namespace {

// The pointer leads into the vector itself, so it holds until that list is replaced.
const SluggerRound* Find(const std::vector<SluggerRound>& rounds, int SluggerRound::*member,
                         int value) {
    const auto found = std::ranges::find(rounds, value, member);
    return found == rounds.end() ? nullptr : &*found;
}

}  // namespace

const SluggerRound* TopData::GetRound_FromWorldId(int world) const {
    return Find(m_lstRounds, &SluggerRound::worldId, world);
}

const SluggerRound* TopData::GetRound_FromTeamId(int team) const {
    return Find(m_lstRounds, &SluggerRound::teamId, team);
}

const SluggerRound* TopData::GetCurrentRound() const {
    if (const SluggerRound* next = Find(m_lstRounds, &SluggerRound::point, -1)) return next;
    return m_lstRounds.empty() ? nullptr : &m_lstRounds.back();
}

}  // namespace YakyuBan

}  // namespace game
