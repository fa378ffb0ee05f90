#pragma once

#include <functional>
#include <vector>

namespace game {

/// What one screen sets for the next one to take. The way there may end early, by an error or by
/// the application's call, so each visit begins with the first values again. Whoever takes them
/// names them once:
///
///     const PerVisit s_perVisit{RaidEntry::isMatchupEncount};
class PerVisit {
public:
    template <class... Values>
    explicit PerVisit(Values&... values) {
        (All().push_back([&values, first = values] { values = first; }), ...);
    }

    static void Begin() {
        for (const auto& reset : All()) reset();
    }

private:
    static std::vector<std::function<void()>>& All() {
        static std::vector<std::function<void()>> all;
        return all;
    }
};

}  // namespace game
