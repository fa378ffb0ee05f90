/*
 * Works out where panels lie, which of them a ball touches and what bombs then take along. The
 * functions keep no state: Hit turns a course into slots, and Explode takes those slots and
 * follows the bombs among them. Slots run from 0 to 8; rows count downwards while y grows upwards,
 * which is why the signs differ between the two.
 */
#include "game/events/panelpitching/PanelBoard.h"

#include <algorithm>
#include <cmath>

namespace game::Struckout {

// Slot 0 lies at (-150, 150), slot 4 at (0, 0) and slot 5 at (150, 0).
Vec2 PanelBoard::PlaceOf(int slot) {
    return {static_cast<float>(slot % 3 - 1) * Distance,
            static_cast<float>(1 - slot / 3) * Distance};
}

int PanelBoard::SizeOf(PanelKind kind, const Sizes& sizes) {
    return static_cast<int>(std::floor(Distance * sizes[static_cast<size_t>(kind)]));
}

Vec2 PanelBoard::Snap(Vec2 place) {
    // Points lie 75 apart. The two roundings differ so that ties go left and up: 37.5 becomes 0 in
    // x, but 75 in y.
    constexpr float step = Distance / 2;
    // Halfway between two points the first one counts: the one to the left, or above.
    const Vec2 steps(std::ceil(place.x / step - 0.5f), std::floor(place.y / step + 0.5f));
    // Two steps to each side leave 25 points, the outermost on the middles of the outer panels.
    return glm::clamp(steps, Vec2(-2), Vec2(2)) * step;
}

std::vector<int> PanelBoard::Hit(Vec2 course, const Panels& panels, const Sizes& sizes) {
    const Vec2 ball = PlaceOf(course);
    std::vector<int> hit;
    for (int slot = 0; slot < PANEL_NUM; ++slot) {
        const PanelData& panel = panels[static_cast<size_t>(slot)];
        if (!panel.IsEnabled) continue;
        const Vec2 middle = PlaceOf(slot);
        const Vec2 half(static_cast<float>(SizeOf(panel.Kind, sizes)) / 2);
        // The point of the square closest to the ball, or the ball itself if it is inside. With a
        // half size of 60, a ball 75 to the right of the middle is 15 away from the edge and still
        // touches, so one ball can hit several panels.
        const Vec2 nearest = glm::clamp(ball, middle - half, middle + half);
        if (glm::distance(ball, nearest) <= BallRadius) hit.push_back(slot);
    }
    return hit;
}

// Bombs

std::vector<int> PanelBoard::BlastOf(int slot, const PanelData& panel) {
    struct Step {
        int column, row;
    };
    const auto stepsOf = [](SpecialPanelKind kind) -> std::vector<Step> {
        using enum SpecialPanelKind;
        switch (kind) {
            case BOMB_SINGLE_UP:
                return {{0, -1}};
            case BOMB_DOUBLE_UP:
                return {{0, -1}, {0, -2}};
            case BOMB_SINGLE_DOWN:
                return {{0, 1}};
            case BOMB_DOUBLE_DOWN:
                return {{0, 1}, {0, 2}};
            case BOMB_SINGLE_RIGHT:
                return {{1, 0}};
            case BOMB_DOUBLE_RIGHT:
                return {{1, 0}, {2, 0}};
            case BOMB_SINGLE_LEFT:
                return {{-1, 0}};
            case BOMB_DOUBLE_LEFT:
                return {{-1, 0}, {-2, 0}};
            case BOMB_MULTI_CROSS:
                return {{0, -1}, {-1, 0}, {1, 0}, {0, 1}};
            case BOMB_MULTI_DIAGONAL:
                return {{-1, -1}, {1, -1}, {-1, 1}, {1, 1}};
            case BOMB_MULTI_VERTICAL:
                return {{0, -1}, {0, 1}};
            case BOMB_MULTI_HORIZONTAL:
                return {{-1, 0}, {1, 0}};
            default:
                return {};
        }
    };
    std::vector<int> targets;
    if (panel.Kind != PanelKind::BOMB) return targets;
    for (const Step& step : stepsOf(panel.SpecialKind)) {
        const int column = slot % 3 + step.column, row = slot / 3 + step.row;
        // Column and row are checked apart, so a blast doesn't wrap around: one step right of slot
        // 2 is column 3 and is dropped, not taken for slot 3.
        if (column >= 0 && column < 3 && row >= 0 && row < 3) targets.push_back(row * 3 + column);
    }
    return targets;
}

// Goes outwards wave by wave, each newly broken panel being asked for its own blast. If slot 3 is
// hit and blasts right onto slot 4, which blasts up, broken is {4, 1} and bombs is {3}.
PanelBoard::Explosions PanelBoard::Explode(const std::vector<int>& hit, const Panels& panels) {
    Explosions result;
    std::vector<int> taken = hit, wave = hit;
    while (!wave.empty()) {
        std::vector<int> next;
        for (const int slot : wave) {
            bool hasReached = false;
            for (const int target : BlastOf(slot, panels[static_cast<size_t>(slot)])) {
                // A target counts as reached even if another bomb took it first; only one that the
                // ball itself hit doesn't.
                hasReached = hasReached || std::ranges::count(hit, target) == 0;
                // Each slot is taken once, so two bombs that point at each other can't keep the
                // loop going.
                if (std::ranges::count(taken, target) > 0) continue;
                taken.push_back(target);
                next.push_back(target);
            }
            if (hasReached && std::ranges::count(hit, slot) > 0) result.bombs.push_back(slot);
        }
        result.broken.insert(result.broken.end(), next.begin(), next.end());
        wave = std::move(next);
    }
    return result;
}

}  // namespace game::Struckout
