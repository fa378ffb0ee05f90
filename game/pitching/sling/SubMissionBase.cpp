/*
 * Keeps one running count and measures it against the targets of all missions in the list. The
 * factory picks the subclass by the first mission, and its Counts decides which results
 * UpdateMission adds. Since the count is shared, the missions differ only in how far it must go.
 */
#include "game/pitching/sling/SubMissionBase.h"

#include <algorithm>

namespace game::SlingPitching {

// Missions beyond MissionCount are dropped. The count carries on from the first mission's
// currentCount, or from 0 if there are none.
SubMissionBase::SubMissionBase(const std::vector<SlingPitchingMissionData>& missions)
    : m_missionArray(missions) {
    if (m_missionArray.size() > MissionCount) m_missionArray.resize(MissionCount);
    if (!m_missionArray.empty()) m_Current = m_missionArray.front().currentCount;
}

void SubMissionBase::UpdateMission(const BallResultStatus& result) {
    // Set anew by each call, so the flag speaks of the last result only.
    m_IsIncreaseCount = Counts(result);
    if (m_IsIncreaseCount) ++m_Current;
}

const SlingPitchingMissionData* SubMissionBase::Find(int index) const {
    // An index of -1 becomes a huge size_t, so negative and too large ones both give null.
    const auto place = static_cast<size_t>(index);
    return place < m_missionArray.size() ? &m_missionArray[place] : nullptr;
}

int SubMissionBase::Requires(int index) const {
    const auto* mission = Find(index);
    return mission ? mission->targetCount : 0;
}

bool SubMissionBase::IsClear(int index) const {
    const auto* mission = Find(index);
    return mission && m_Current >= mission->targetCount;
}

bool SubMissionBase::IsAlreadyClear(int index) const {
    const auto* mission = Find(index);
    return mission && mission->isCleared;
}

// Uses the number of cleared missions as an index, which relies on their being cleared from the
// front: two of three give index 2, and all three give 0.
int SubMissionBase::GetStageClearMissionIndex() const {
    const auto cleared =
        std::ranges::count_if(m_missionArray, &SlingPitchingMissionData::isCleared);
    return cleared < std::ssize(m_missionArray) ? static_cast<int>(cleared) : 0;
}

int SubMissionBase::MaxCount() const {
    int most = 0;
    for (const auto& mission : m_missionArray) most = std::max(most, mission.targetCount);
    return most;
}

float SubMissionBase::ClearRate() const {
    const int most = MaxCount();
    // Avoids a division by zero. Without missions nothing is done yet, but missions that ask for
    // nothing count as fulfilled.
    if (most <= 0) return m_missionArray.empty() ? 0 : 1;
    // Counting can run past the highest target: 7 of 5 still gives 1.
    return std::clamp(static_cast<float>(m_Current) / static_cast<float>(most), 0.0f, 1.0f);
}

std::unique_ptr<SubMissionBase> SubMissionFactory::Create(
    const std::vector<SlingPitchingMissionData>& missions) {
    using enum SlingPitchingMissionData::MissionType;
    // An empty list has no first mission to ask, so the type with the value 0 stands in.
    const auto type =
        missions.empty() ? SlingPitchingMissionData::MissionType{} : missions.front().Type();
    switch (type) {
        case STRIKE:
            return std::make_unique<SubMissionStrike>(missions);
        case SWINGS_AND_MISSES:
            return std::make_unique<SubMissionSwingAndMisses>(missions);
        case POOR_BATTING:
            return std::make_unique<SubMissionPoorBatting>(missions);
        default:
            // An unknown type doesn't stop the game: the base class counts no pitch, so the count
            // stays where it started.
            Log::Warning("不正なMissionType: {}", static_cast<int>(type));
            return std::make_unique<SubMissionBase>(missions);
    }
}

}  // namespace game::SlingPitching
