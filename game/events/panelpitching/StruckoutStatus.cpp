/*
 * Deals panel ids from a ring onto nine slots and a stack, and refills the slots that a throw
 * breaks. Nothing here is random, so the same throws in the same order lead to the same board;
 * RestorePanelStatus relies on this to replay a game. A refill is MovePanelsFromStackToStruckout
 * followed by ChargePanelsToStack. Both read WillBeDestroyedPanelIndexs, which must not change
 * between them.
 */
#include "game/events/panelpitching/StruckoutStatus.h"

#include <algorithm>

namespace game::Struckout {

// The limits keep the ring at one id or more and LastPitcher within PitchingResults. The board is
// dealt before the stack: with a stack of five and enough ids, the slots get 1 to 9 and the stack
// 10 to 14.
StruckoutStatus::StruckoutStatus(int largestPanelId, int pitcherNum)
    : m_largestPanelId(std::max(largestPanelId, 1)),
      m_pitcherNum(std::clamp(pitcherNum, 1, PITCHER_NUM)) {
    const bool isBurst = largestPanelId > StruckoutData::NORMAL_PANEL_COUNT;
    StackPanelIds.resize(isBurst ? PANEL_QUEUE_MAX_BURST : PANEL_QUEUE_MAX_NORMAL);
    for (Slot& slot : StruckoutPanelIds) slot = TakeNextId();
    for (Slot& slot : StackPanelIds) slot = TakeNextId();
}

int StruckoutStatus::TakeNextId() {
    const int id = m_nextStackId;
    m_nextStackId = id >= m_largestPanelId ? 1 : id + 1;
    return id;
}

std::vector<int> StruckoutStatus::WillBeDestroyedPanelIds() const {
    std::vector<int> ids;
    for (const int slot : WillBeDestroyedPanelIndexs) {
        // A slot that is already empty adds no id, so the result can be shorter than the list of
        // slots.
        if (const Slot& id = StruckoutPanelIds.at(static_cast<size_t>(slot))) ids.push_back(*id);
    }
    return ids;
}

// The refill

std::array<StruckoutStatus::Slot, StruckoutStatus::PANEL_NUM>
StruckoutStatus::AfterChargedPanelIds() const {
    // Refills a copy, so that the real board and the ring stay as they are.
    StruckoutStatus after = *this;
    after.MovePanelsFromStackToStruckout();
    return after.StruckoutPanelIds;
}

void StruckoutStatus::MovePanelsFromStackToStruckout() {
    size_t taken = 0;
    for (const int slot : WillBeDestroyedPanelIndexs) {
        Slot& place = StruckoutPanelIds.at(static_cast<size_t>(slot));
        if (taken < StackPanelIds.size()) {
            // The place taken on the stack stays empty until ChargePanelsToStack. If seven slots
            // break with 10 to 14 on the stack, the last two take 15 and 16 straight from the
            // ring.
            place = std::exchange(StackPanelIds[taken++], std::nullopt);
        } else {
            place = TakeNextId();
        }
    }
}

void StruckoutStatus::ChargePanelsToStack() {
    const size_t broken = std::min(WillBeDestroyedPanelIndexs.size(), StackPanelIds.size());
    const auto middle = StackPanelIds.begin() + static_cast<std::ptrdiff_t>(broken);
    // Brings the emptied places to the end. After two breaks, 10 to 14 has become two gaps and 12,
    // 13, 14; the rotation puts 12 first, and the gaps at the end take 15 and 16.
    std::rotate(StackPanelIds.begin(), middle, StackPanelIds.end());
    for (size_t i = StackPanelIds.size() - broken; i < StackPanelIds.size(); ++i) {
        StackPanelIds[i] = TakeNextId();
    }
}

// Earlier throws

std::vector<int> StruckoutStatus::SlotsOf(const std::vector<int>& panelIds) const {
    // An id that isn't on the board is dropped. One listed twice needs two slots that show it.
    std::vector<int> slots;
    for (const int id : panelIds) {
        for (int slot = 0; slot < PANEL_NUM; ++slot) {
            if (StruckoutPanelIds[static_cast<size_t>(slot)] != id) continue;
            if (std::ranges::find(slots, slot) != slots.end()) continue;  // the same id twice
            slots.push_back(slot);
            break;
        }
    }
    std::ranges::sort(slots);
    return slots;
}

std::optional<PitchingResult> StruckoutStatus::RestorePanelStatus(const PitchingResult& result) {
    if (result.OrderIndex < 0 || result.OrderIndex > LastPitcher()) return std::nullopt;
    auto& place = PitchingResults[static_cast<size_t>(result.OrderIndex)];
    if (place) return std::nullopt;
    WillBeDestroyedPanelIndexs = SlotsOf(result.DestroyedPanelIds);
    // The ids must be read before the move, which puts new panels into these slots.
    place = PitchingResult{result.OrderIndex, WillBeDestroyedPanelIds()};
    MovePanelsFromStackToStruckout();
    ChargePanelsToStack();
    return place;
}

const PitchingResult* StruckoutStatus::GetLastPitchingResult() const {
    // Searches from the end, so last means the highest turn filled.
    for (size_t i = PitchingResults.size(); i-- > 0;) {
        if (PitchingResults[i]) return &*PitchingResults[i];
    }
    return nullptr;
}

int StruckoutStatus::CalcCurrentPitcherIndexFromPitchingResult() const {
    const PitchingResult* last = GetLastPitchingResult();
    // Stays on the last pitcher when all have thrown: with nine of them, turn 3 leads to 4, but 8
    // stays 8.
    return last ? std::min(last->OrderIndex + 1, LastPitcher()) : 0;
}

void StruckoutStatus::GoToNextPitcher() {
    currentPitcherIndex = std::min(currentPitcherIndex + 1, LastPitcher());
}

int StruckoutStatus::DecideClosingCircleSpeed(int value) {
    if (!m_closingCircleSpeed) m_closingCircleSpeed = value;
    return *m_closingCircleSpeed;
}

}  // namespace game::Struckout
