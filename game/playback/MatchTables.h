/*
 * Builds table rows in one pass: Row takes a copy from the pool and numbers it, then the copy's
 * own component receives the line's values. Rows come back in the order of the lines, and no lines
 * give an empty vector.
 */
#pragma once

#include "game/playback/MatchResult_Batting.h"
#include "game/playback/MatchResult_Pitching.h"
#include "game/resources/Utility_ObjectPool.h"

namespace game {

/// The rows of a match's tables, from the pool of the scene: a copy for each line below `parent`.
/// Whoever shows them keeps and destroys them.
struct MatchTables {
    // A line needs `average`, `name` and a `result` that converts to a vector of strings.
    template <class Lines>
    static std::vector<Ref<Node>> Batters(const Lines& lines, const Ref<Node>& parent,
                                          const Ref<toolkit::ScrollView>& view) {
        std::vector<Ref<Node>> rows;
        for (const auto& line : lines) {
            // The size is read before the row is added, so the first is number 1, as in
            // BATTER_RESULT_1.
            rows.push_back(Row("BATTER_RESULT", parent, rows.size() + 1));
            rows.back()->template Get<MatchResult_Batting>()->SetParam(line.average, line.name,
                                                                       line.result, view);
        }
        return rows;
    }
    template <class Lines>
    static std::vector<Ref<Node>> Pitchers(const Lines& lines, const Ref<Node>& parent,
                                           const Ref<toolkit::ScrollView>& view) {
        std::vector<Ref<Node>> rows;
        for (const auto& line : lines) {
            rows.push_back(Row("PITCHING_RESULT", parent, rows.size() + 1));
            // The copy must carry this component, as the result is used unchecked.
            rows.back()->template Get<MatchResult_Pitching>()->SetParam(line.name, line.average,
                                                                        line.result, view);
        }
        return rows;
    }

private:
    static Ref<Node> Row(const char* name, const Ref<Node>& parent, size_t number) {
        const Ref<Node> row = Utility_ObjectPool::I()->SetObjectByName(name, parent);
        row->SetName(fmt::format("{}_{}", name, number));
        return row;
    }
};

}  // namespace game
